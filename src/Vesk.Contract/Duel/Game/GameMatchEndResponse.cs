/*
 * Closes a match with its result, a flag for whether the game ended too, and the item lists.
 */
namespace Vesk.Contract;

public partial class GameMatchEndResponse : APIResponse
{
    [Key("result")] public GAME_RESULT_STATUS MatchResult { get; set; }
    [Key("game_finished")] public bool GameFinished { get; set; }
    [Key("items")] public GameEnableItemsValue? EnableItems { get; set; }
}
