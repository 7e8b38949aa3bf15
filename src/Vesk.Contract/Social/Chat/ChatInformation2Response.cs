/*
 * Sums up the chat in one answer: a single message with its user for the home stadium and for the
 * support team, the notifications, and new emblems. Either message can be missing.
 */
namespace Vesk.Contract;

public partial class ChatInformation2Response : APIResponse
{
    [Key("home_stadium_message")] public ChatMessage2Value? HomeStadiumMessage { get; set; }
    [Key("home_stadium_user")] public UserSimpleInfo? HomeStadiumUser { get; set; }
    [Key("support_term_message")] public ChatMessage2Value? SupportTeamMessage { get; set; }
    [Key("support_term_user")] public UserSimpleInfo? SupportTeamUser { get; set; }

    /// <summary>Oldest first.</summary>
    [Key("notification_list")] public ChatMessage2Value[]? NotificationList { get; set; }

    [Key("new_emblem_list")] public EmblemValue[]? NewEmblemList { get; set; }
}
