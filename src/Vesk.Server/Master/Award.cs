namespace Vesk.Server;

/// <summary>An award for doing something a number of times, or one that a mission hands out.</summary>
sealed record Award(int AwardId, EMBLEM_TYPE Type, EMBLEM_RANK Rank, LanguageStringValue Name, string Event, int Count)
{
    public Deed Deed { get; } = Enum.Parse<Deed>(Event);
}
