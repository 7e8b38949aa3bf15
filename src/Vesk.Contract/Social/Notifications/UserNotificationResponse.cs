/*
 * Returns the user's notifications as an array that may be null.
 */
namespace Vesk.Contract;

public partial class UserNotificationResponse : APIResponse
{
    [Key("notifications")] public UserNotificationValue[]? NotificationList { get; set; }
}
