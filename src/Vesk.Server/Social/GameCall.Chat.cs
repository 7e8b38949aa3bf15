/*
 * Serves the chat, where users and bots write into shared room documents. RoomFor picks the room
 * from the chat type, and Say appends to it for both kinds of speaker. A search first gives bots
 * the chance to add lines and then filters the room by time and distance; sending stores the line
 * and then lets a bot answer, so both requests can change a room.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    /// <summary>The number of lines that clients show.</summary>
    const int LinesAtOnce = 100;

    /// <summary>In kilometres, by CHAT_FIND_DISTANCE.</summary>
    static readonly double[] chatDistances = [double.PositiveInfinity, 5, 10, 20, 50, 100, 200, 500, 1000];

    public async Task<ChatMessage2Response?> SearchChatMessages2(CHAT_TYPE type, CHAT_FIND_DISTANCE distance, double latitude, double longitude)
    {
        if (type == CHAT_TYPE.SystemNotification) return new() { UserSimpleInfoList = [], ChatMessageList = DescribeNotices() };
        var (place, room) = (ReadPlace(latitude, longitude), RoomFor(type));
        LetBotsTalk(type, place);
        // An index outside the table gives 0 metres, which leaves only lines from the very same
        // place; index 1 gives 5000, and index 0 sets no limit.
        var metres = 1000 * chatDistances.ElementAtOrDefault((int)distance);
        // Bots' answers are stored with a time at least 10 seconds ahead, so they stay hidden
        // until that time comes.
        var lines = Documents.Read<ChatRoom>(room).Lines.Where(line => line.Time <= Now && line.Place.DistanceTo(place) <= metres).TakeLast(LinesAtOnce).ToList();
        return new()
        {
            UserSimpleInfoList = [.. lines.Select(line => line.User).Distinct().Select(Describe<UserSimpleInfo>)],
            ChatMessageList =
            [
                .. lines.Select(line => new ChatMessage2Value
                {
                    MessageKey = line.Key,
                    MessageType = CHAT_MESSAGE_TYPE.Message,
                    UserKey = line.User,
                    Message = line.Text,
                    CreateTime = line.Time,
                }),
            ],
        };
    }

    public async Task<ChatSendMessageResponse?> ChatSendMessage2(CHAT_TYPE type, double latitude, double longitude, string message)
    {
        var text = World.TextRules.Accept(message, TextLimits.ChatLine);
        var place = ReadPlace(latitude, longitude);
        var key = Say(RoomFor(type), place, text);
        // Has to come after Say: it counts the caller's lines of the last hour, this one included,
        // and fewer than two means a greeting.
        LetSomebodyAnswer(type, place, text);
        return new() { MessageKey = key, Message = text, FilteredMessage = text };
    }

    Ulid Say(string room, Place place, string text)
    {
        var key = NewKey();
        Documents.Edit<ChatRoom>(room).Add(new(key, User, text, Now, place.Latitude, place.Longitude));
        return key;
    }

    string RoomFor(CHAT_TYPE type) => type switch
    {
        CHAT_TYPE.HomeStadiumChat => "everybody",
        CHAT_TYPE.SupportTeamChat => Read<Profile>().SupportTeam.ToString(),
        _ => throw new Refusal(ERROR_CODE.ChatTypeIsInvalid),
    };
}
