namespace Vesk.Contract;

/// <summary>How the user stands with one opponent already played.</summary>
public partial class GameSessionHistoryValue
{
    [Key("target")] public Ulid TargetKey { get; set; }

    /// <summary>A further game is possible while this is below the permits.</summary>
    [Key("count")] public int RevengeCount { get; set; }

    [Key("permits")] public int RevengePermits { get; set; }
    [Key("last_game_result")] public GAME_RESULT_STATUS LastGameResult { get; set; }
}
