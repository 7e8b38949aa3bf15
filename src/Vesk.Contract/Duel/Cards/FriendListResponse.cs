/*
 * Returns player cards in one array and the per-character records in another; either may be null.
 */
namespace Vesk.Contract;

public partial class FriendListResponse : APIResponse
{
    [Key("friend_list")] public FriendPlayerDetail[]? FriendList { get; set; }
    [Key("base_list")] public FriendBasePlayer[]? FriendBaseList { get; set; }
    [Key("max_time")] public DateTime MaxTime { get; set; }
}
