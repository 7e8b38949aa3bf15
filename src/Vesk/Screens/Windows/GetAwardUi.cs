namespace Vesk;

/// <summary>Announces an award that the user has won. The caller binds the buttons of its page.</summary>
public sealed class GetAwardUi : Component
{
    public required WonPage Page { get; init; }
    public required Image Stars { get; init; }

    public void Open(EmblemValue emblem, string text = "", Action? onOpened = null)
    {
        var hasRank = emblem.Rank is >= EMBLEM_RANK.Rank1 and <= EMBLEM_RANK.Rank5;
        Stars.Picture = hasRank ? Draw.AwardStars((int)emblem.Rank) : null;
        Page.Panel.OnOpened = onOpened;
        Page.Open(hasRank ? Draw.Award((int)emblem.Rank, 512) : null, emblem.Name.ToLString(), text);
    }

    public void Close() => Page.Run(Page.Close);
}
