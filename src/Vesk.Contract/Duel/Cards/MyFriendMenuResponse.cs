/*
 * Combines the user's details with a complete FriendListResponse in one answer.
 */
namespace Vesk.Contract;

public partial class MyFriendMenuResponse : APIResponse
{
    [Key("user")] public UserDetail? UserDetail { get; set; }
    [Key("friend_list")] public FriendListResponse? FriendListResponse { get; set; }
}
