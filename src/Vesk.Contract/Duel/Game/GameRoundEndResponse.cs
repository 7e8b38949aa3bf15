/*
 * Closes a round; the flag tells whether the match ended with it, and no round result is included.
 */
namespace Vesk.Contract;

public partial class GameRoundEndResponse : APIResponse
{
    [Key("match_finished")] public bool MatchFinished { get; set; }
    [Key("items")] public GameEnableItemsValue? EnableItems { get; set; }
}
