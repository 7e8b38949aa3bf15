namespace Vesk.Contract;

/// <summary>An answer in the first chat format, which no operation uses any more.</summary>
public partial class ChatInformationResponse : APIResponse
{
    [Key("home_stadium_message")] public ChatMessageValue? HomeStadiumMessage { get; set; }
    [Key("home_stadium_user")] public UserSimpleInfo? HomeStadiumUser { get; set; }
    [Key("support_term_message")] public ChatMessageValue? SupportTeamMessage { get; set; }
    [Key("support_term_user")] public UserSimpleInfo? SupportTeamUser { get; set; }
    [Key("notification_list")] public UserNotificationValue[]? NotificationList { get; set; }
}
