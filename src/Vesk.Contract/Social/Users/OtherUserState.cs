namespace Vesk.Contract;

/// <summary>Another user's state, and how the requesting user relates to them.</summary>
public partial class OtherUserState
{
    [Key("exp")] public LevelStatusValue? Exp { get; set; }
    [Key("follow")] public FOLLOW_STATUS FollowStatus { get; set; }
    [Key("follow_applying")] public DateTime FollowApplyingDateTime { get; set; }
    [Key("followed")] public DateTime FollowDateTime { get; set; }
    [Key("mute")] public bool IsMute { get; set; }
    [Key("muted")] public DateTime MuteDateTime { get; set; }
    [Key("login")] public bool IsLogin { get; set; }
    [Key("logout_time")] public DateTime LogoutTime { get; set; }

    /// <summary>The requesting user has already sent them a like today.</summary>
    [Key("nice")] public bool IsNiced { get; set; }

    [Key("nice_time")] public DateTime NiceTime { get; set; }
    [Key("nice_total")] public long TotalNice { get; set; }
    [Key("deck")] public DeckDetailValue? Deck { get; set; }
}
