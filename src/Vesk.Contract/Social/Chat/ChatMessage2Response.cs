/*
 * Sends the users apart from the lines, which carry only a user's key.
 */
namespace Vesk.Contract;

public partial class ChatMessage2Response : APIResponse
{
    [Key("users")] public UserSimpleInfo[]? UserSimpleInfoList { get; set; }

    /// <summary>Oldest first.</summary>
    [Key("messages")] public ChatMessage2Value[]? ChatMessageList { get; set; }
}
