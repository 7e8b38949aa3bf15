namespace Vesk.Server;

/// <summary>What a user has learned and is currently learning.</summary>
sealed class Abilities
{
    public List<POSITION_ID> Positions { get; set; } = [];

    public List<int> Skills { get; set; } = [];

    /// <summary>The equipped skill of each colour.</summary>
    public Dictionary<POWER_TYPE, int> Equipped { get; set; } = [];

    /// <summary>Points earned towards each skill, by skill id.</summary>
    public Dictionary<int, int> SkillPoints { get; set; } = [];

    public Dictionary<POSITION_ID, int> PositionPoints { get; set; } = [];

    /// <summary>The training in progress.</summary>
    public Training? Open { get; set; }

    /// <param name="Skill">0 when training a position.</param>
    /// <param name="Candies">The user's motivation candies.</param>
    /// <param name="OwnCandies">The stadium's own candies.</param>
    /// <param name="Ticket">Id of the note that it cost; Tickets is how many.</param>
    /// <param name="Candy">Item id of the user's candies.</param>
    internal sealed record Training(
        Ulid Key, int Skill, POSITION_ID Position, int Candies, int OwnCandies, int Ticket = 0, int Tickets = 0, int Candy = LocalItemUtility.MOTIVATION_CANDY);
}
