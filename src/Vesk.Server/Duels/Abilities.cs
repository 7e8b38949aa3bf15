namespace Vesk.Server;

/// <summary>What a user has learned, and what the user is about to learn.</summary>
sealed class Abilities
{
    public List<POSITION_ID> Positions { get; set; } = [];

    public List<int> Skills { get; set; } = [];

    /// <summary>The equipped skill of each colour.</summary>
    public Dictionary<POWER_TYPE, int> Equipped { get; set; } = [];

    /// <summary>Points on the way to a skill, by its id.</summary>
    public Dictionary<int, int> SkillPoints { get; set; } = [];

    public Dictionary<POSITION_ID, int> PositionPoints { get; set; } = [];

    /// <summary>The training that has begun and not ended.</summary>
    public Training? Open { get; set; }

    /// <param name="Skill">0 when it is for a position.</param>
    /// <param name="Candies">Motivation candies of the user.</param>
    /// <param name="OwnCandies">Those of the stadium.</param>
    /// <param name="Ticket">What it took besides, and how many.</param>
    /// <param name="Candy">The item that they were.</param>
    internal sealed record Training(
        Ulid Key, int Skill, POSITION_ID Position, int Candies, int OwnCandies, int Ticket = 0, int Tickets = 0, int Candy = LocalItemUtility.MOTIVATION_CANDY);
}
