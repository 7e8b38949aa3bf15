/*
 * Returns follow entries, with one time for the whole list.
 */
namespace Vesk.Contract;

public partial class FollowListResponse : APIResponse
{
    [Key("user_list")] public UserFollowInfo[]? UserList { get; set; }
    [Key("last_time")] public DateTime LastTime { get; set; }
}
