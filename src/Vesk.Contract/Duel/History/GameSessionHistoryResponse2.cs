/*
 * Answers with full history records for one type of game, where GameSessionHistoryResponse has
 * keys alone; the interface marks it as containing histories.
 */
namespace Vesk.Contract;

public partial class GameSessionHistoryResponse2 : APIResponse, IGameSessionHistoryValue
{
    [Key("type")] public GAME_TYPE GameType { get; set; }
    [Key("histories")] public GameSessionHistoryValue[]? Histories { get; set; }
}
