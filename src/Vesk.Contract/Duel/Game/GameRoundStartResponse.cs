/*
 * Opens a round and names its place by three keys, from the game through the match to the round
 * itself.
 */
namespace Vesk.Contract;

public partial class GameRoundStartResponse : APIResponse
{
    [Key("game_key")] public Ulid GameKey { get; set; }
    [Key("match_key")] public Ulid MatchKey { get; set; }
    [Key("round_key")] public Ulid RoundKey { get; set; }

    /// <summary>Counted from 1 within the match.</summary>
    [Key("round_no")] public int RoundNo { get; set; }

    /// <summary>
    /// Sent anew with each round start, so the mode belongs to the round and not to the game.
    /// </summary>
    [Key("offensive")] public GAME_OFFENSIVE_MODE OffensiveMode { get; set; }
    [Key("boost")] public GameUserBoostValue? UserBoost { get; set; }
}
