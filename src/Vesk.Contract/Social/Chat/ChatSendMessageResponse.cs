/*
 * Confirms a sent message with its key and gives the text in two forms, as posted and filtered.
 */
namespace Vesk.Contract;

public partial class ChatSendMessageResponse : APIResponse
{
    [Key("message_key")] public Ulid MessageKey { get; set; }

    /// <summary>The text as posted.</summary>
    [Key("message")] public string? Message { get; set; }

    [Key("filtered")] public string? FilteredMessage { get; set; }
}
