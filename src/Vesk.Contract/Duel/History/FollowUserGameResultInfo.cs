/*
 * Wins, losses and time of one entry in FollowUserGameResultsResponse, where they are counted from
 * the user's side.
 */
namespace Vesk.Contract;

public partial class FollowUserGameResultInfo
{
    [Key("win")] public int Win { get; set; }
    [Key("lose")] public int Lose { get; set; }
    [Key("time")] public DateTime Time { get; set; }
}
