/*
 * Opens a match: its own key and number, the key of the game it belongs to, and the maximum of
 * rounds.
 */
namespace Vesk.Contract;

public partial class GameMatchStartResponse : APIResponse
{
    [Key("game_key")] public Ulid GameKey { get; set; }
    [Key("match_key")] public Ulid MatchKey { get; set; }
    [Key("match_no")] public int MatchNo { get; set; }
    [Key("round_max")] public int RoundMax { get; set; }
}
