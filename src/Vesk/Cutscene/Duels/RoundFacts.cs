namespace Vesk.Cutscene;

/// <summary>What a round's film tells.</summary>
public sealed record RoundFacts(RoundSide User, RoundSide Opponent)
{
    public required bool IsUserAttacking { get; init; }
    public required RoundOutcome Outcome { get; init; }

    /// <summary>Where the face-off ended.</summary>
    public int Lane { get; init; } = 3;
}

/// <param name="Color">Of the energy that was thrown; none if the time ran out.</param>
/// <param name="Level">Of the thrown energy, 0 to 5.</param>
/// <param name="HasSkill">Whether the throw was good enough for the special skill of this colour.</param>
/// <param name="HasFired">Whether that skill made it stronger.</param>
public sealed record RoundSide(DuelPlayerData Player, POWER_TYPE Color, int Level, bool HasSkill = false, bool HasFired = false);

public enum RoundOutcome
{
    /// <summary>The user scores.</summary>
    Won,

    /// <summary>The opponent scores.</summary>
    Lost,

    /// <summary>The opponent wins the ball and misses: there is another round to play.</summary>
    Missed
}
