namespace Vesk.Cutscene;

/// <summary>One scene of a round's film.</summary>
/// <param name="focusId">Whose it is: 1 the user's footballer, 2 the opponent's.</param>
/// <param name="pointId">The lane it is played in, 1 to 5; 3 is the middle.</param>
/// <param name="turnAround">Whoever defends goes forwards in it.</param>
/// <param name="Special">The colour of the special move that it shows.</param>
/// <param name="Opening">Which of its first shots is taken.</param>
public sealed record BattleDemoSetting(string demoKey, DemoPlace Place, int focusId, int pointId = 3, bool turnAround = false, POWER_TYPE Special = POWER_TYPE.None, int Opening = 0);

/// <summary>Where a scene of a film is played, and with whom.</summary>
public enum DemoPlace
{
    /// <summary>Before the goal that is attacked, without the two.</summary>
    Goal,

    /// <summary>Where the footballer stands, towards the goal that he attacks; he is alone.</summary>
    Alone,

    /// <summary>The same for somebody who defends.</summary>
    AloneDefending,

    /// <summary>In his own goal.</summary>
    OwnGoal,

    /// <summary>In a lane, with both.</summary>
    Duel
}
