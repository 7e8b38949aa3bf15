namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<ChatMessage2Response?> SearchChatMessages2(
        CHAT_TYPE type,
        CHAT_FIND_DISTANCE distance,
        double latitude,
        double longitude) => new();

    public async Task<ChatInformation2Response?> GetChatInformation2(long timeZoneOffset, ChatInformationRequest reqParam) => new();

    public async Task<ChatSendMessageResponse?> ChatSendMessage2(
        CHAT_TYPE type,
        double latitude,
        double longitude,
        string message) => new();
}
