namespace Vesk.Contract;

public partial class ChatNotification2Value
{
    [Key("noti_type")] public NOTIFICATION_TYPE NotificationType { get; set; }
    [Key("popup")] public NOTIFICATION_POPUP_FLAG PopupFlag { get; set; }
    [Key("lim_type")] public NOTIFICATION_LIMIT_TYPE LimitType { get; set; }
    [Key("u_key")] public Ulid? UserKey { get; set; }
    [Key("s_key")] public Ulid? StadiumKey { get; set; }
    [Key("pmid")] public long? PlayerMasterID { get; set; }

    /// <summary>A duration or a time in ticks, depending on the type of limit.</summary>
    [Key("lim_tick")] public long? LimitTick { get; set; }

    [Key("lim_disp")] public long DisplayLimit { get; set; }
}
