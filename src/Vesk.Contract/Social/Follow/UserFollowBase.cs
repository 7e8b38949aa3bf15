namespace Vesk.Contract;

/// <summary>A followed user with their latest news.</summary>
public partial class UserFollowBase : UserBasicInfo
{
    [Key("login")] public bool IsLogin { get; set; }
    [Key("logout_time")] public DateTime LogoutTime { get; set; }
    [Key("topic")] public FollowUserTopicInfo? TopicInfo { get; set; }
}
