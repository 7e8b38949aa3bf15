namespace Vesk.Contract;

/// <summary>A line of the chat; without a user it is a notification.</summary>
public partial class ChatMessage2Value
{
    [Key("mess_key")] public Ulid MessageKey { get; set; }
    [Key("mess_type")] public CHAT_MESSAGE_TYPE MessageType { get; set; }
    [Key("user")] public Ulid UserKey { get; set; }
    [Key("data")] public string? Message { get; set; }
    [Key("noti_val")] public ChatNotification2Value? NotificationValue { get; set; }
    [Key("loc_val")] public LocationValue? LocationValue { get; set; }
    [Key("created")] public DateTime CreateTime { get; set; }
}
