namespace Vesk.Contract;

/// <summary>An answer in the first chat format, which no operation uses any more.</summary>
public partial class ChatMessageResponse : APIResponse
{
    [Key("users")] public UserSimpleInfo[]? UserSimpleInfoList { get; set; }
    [Key("messages")] public ChatMessageValue[]? ChatMessageList { get; set; }
}
