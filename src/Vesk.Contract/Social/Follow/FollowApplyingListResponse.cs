/*
 * Returns the users waiting for an answer, with one time for the whole list.
 */
namespace Vesk.Contract;

public partial class FollowApplyingListResponse : APIResponse
{
    [Key("user_list")] public FollowApplyingUserInfo[]? UserList { get; set; }
    [Key("last_time")] public DateTime LastTime { get; set; }
}
