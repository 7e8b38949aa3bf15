using System.Globalization;

namespace Vesk;

/// <content>Chat notices with a time limit, and the users who are muted.</content>
public sealed partial class WorldManager
{
    /// <summary>Screens add and remove single users; the chat replaces the list with the server's.</summary>
    public List<Ulid> MuteUserKeyCache { get; set; } = [];

    /// <summary>
    /// Users who were given a like on their own page. Screens that show likes elsewhere clear it beforehand and check it
    /// afterwards.
    /// </summary>
    public HashSet<Ulid> SendNiceUserList { get; } = [];

    public void AddMuteUserKey(Ulid userKey)
    {
        if (!MuteUserKeyCache.Contains(userKey)) MuteUserKeyCache.Add(userKey);
    }

    public void RemoveMuteUserKey(Ulid userKey) => MuteUserKeyCache.Remove(userKey);

    /// <summary>The message with its limit filled in.</summary>
    public static string ChatLimitReplace(ChatMessage2Value? messageValue)
    {
        var message = messageValue?.Message ?? "";
        if (messageValue?.NotificationValue is not { LimitTick: { } limit } notice) return message;
        return message.Replace("##LIMIT##", notice.LimitType == NOTIFICATION_LIMIT_TYPE.DateTime
            ? new DateTime(limit, DateTimeKind.Utc).Moment()
            : PartOf(limit, notice.LimitType)?.ToString(CultureInfo.InvariantCulture));
    }

    /// <summary>Whether the time of a notice has run out.</summary>
    public static bool CheckChatLimit(ChatMessage2Value messageValue)
    {
        if (messageValue.NotificationValue is not { LimitTick: { } limit } notice) return false;
        return notice.LimitType == NOTIFICATION_LIMIT_TYPE.DateTime ? limit <= Time.UtcNow.Ticks : PartOf(limit, notice.LimitType) < 0;
    }

    /// <summary>The days, hours or minutes of a span, whichever the notice uses.</summary>
    static int? PartOf(long ticks, NOTIFICATION_LIMIT_TYPE type) => type switch
    {
        NOTIFICATION_LIMIT_TYPE.Day => TimeSpan.FromTicks(ticks).Days,
        NOTIFICATION_LIMIT_TYPE.Hour => TimeSpan.FromTicks(ticks).Hours,
        NOTIFICATION_LIMIT_TYPE.Minute => TimeSpan.FromTicks(ticks).Minutes,
        _ => null
    };
}
