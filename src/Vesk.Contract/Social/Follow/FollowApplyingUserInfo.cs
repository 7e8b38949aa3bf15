namespace Vesk.Contract;

/// <summary>A user who asks to follow and waits for an answer.</summary>
public partial class FollowApplyingUserInfo : UserFollowBase
{
    [Key("follow_applying")] public DateTime FollowApplyingDateTime { get; set; }
    [Key("new_flag")] public bool NewFlag { get; set; }
}
