/*
 * Answers with player keys for one type of game, without results or revenge counts.
 */
namespace Vesk.Contract;

public partial class GameSessionHistoryResponse : APIResponse
{
    [Key("type")] public GAME_TYPE GameType { get; set; }
    [Key("keys")] public Ulid[]? PlayerKeys { get; set; }
}
