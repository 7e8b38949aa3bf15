namespace Vesk;

/// <summary>One side of a duel.</summary>
public sealed class DuelTeamData
{
    public string Name { get; set; } = "";

    /// <summary>In the order in which they play.</summary>
    public List<DuelPlayerData> Members { get; } = [];

    /// <summary>Matches won so far.</summary>
    public int Point { get; set; }
}
