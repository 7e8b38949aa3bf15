namespace Vesk.Contract;

/// <summary>The user's record with an opponent they have already played.</summary>
public partial class GameSessionHistoryValue
{
    [Key("target")] public Ulid TargetKey { get; set; }

    /// <summary>After a defeat, another game is possible while this is below the permits.</summary>
    [Key("count")] public int RevengeCount { get; set; }

    [Key("permits")] public int RevengePermits { get; set; }
    [Key("last_game_result")] public GAME_RESULT_STATUS LastGameResult { get; set; }
}
