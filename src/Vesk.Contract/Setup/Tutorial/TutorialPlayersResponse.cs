namespace Vesk.Contract;

/// <summary>The opponents of the three tutorial duels, in order.</summary>
public partial class TutorialPlayersResponse : APIResponse
{
    [Key("players")] public DuelPlayer[]? DuelPlayers { get; set; }

    /// <summary>The totals at which the second and the third level begin. The duels earn enough for the first of them.</summary>
    [Key("exps")] public int[]? Experiences { get; set; }

    [Key("need")] public int Level2NeedExp { get; set; }
}
