/*
 * Returns a single follow entry, or null, with the call's outcome.
 */
namespace Vesk.Contract;

public partial class FollowResponse : APIResponse
{
    [Key("follow_info")] public UserFollowInfo? FollowInfo { get; set; }
}
