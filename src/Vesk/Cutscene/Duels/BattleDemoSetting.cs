namespace Vesk.Cutscene;

/// <summary>One scene of a round's film.</summary>
/// <param name="focusId">Whose it is: 1 the user's footballer, 2 the opponent's.</param>
/// <param name="pointId">The lane it is played in, 1 to 5; 3 is the middle.</param>
/// <param name="turnAround">Whether the defender is the one who moves forwards.</param>
/// <param name="Special">The colour of the special move that it shows.</param>
/// <param name="Opening">Which of its opening camera shots is used.</param>
public sealed record BattleDemoSetting(string demoKey, DemoPlace Place, int focusId, int pointId = 3, bool turnAround = false, POWER_TYPE Special = POWER_TYPE.None, int Opening = 0);

/// <summary>Where a scene of a film is played, and with whom.</summary>
public enum DemoPlace
{
    /// <summary>In front of the attacked goal, without the two footballers.</summary>
    Goal,

    /// <summary>Where the footballer stands, towards the goal that he attacks; he is alone.</summary>
    Alone,

    /// <summary>The same for a defender.</summary>
    AloneDefending,

    /// <summary>In his own goal.</summary>
    InOwnGoal,

    /// <summary>In a lane, with both.</summary>
    Duel
}
