using System.Buffers.Binary;

namespace Vesk.Server;

/// <content>What the server tells a user in the chat's third tab and in the bubbles on the map.</content>
sealed partial class GameCall
{
    static int keysMade;

    /// <summary>Adds a line to the calling user's news. The arguments fill the placeholders of the text in the game data, in order.</summary>
    public void Notify(NOTIFICATION_TYPE type, params object[] arguments) => Notify(new Notice { Type = type }, arguments);

    /// <inheritdoc cref="Notify(NOTIFICATION_TYPE, object[])"/>
    public void Notify(Notice notice, params object[] arguments)
    {
        if (Read<Profile>().IsComputer) return;
        notice.Key = NewKey();
        notice.Time = Now;
        notice.Text = World.ServerTexts.Write(notice.TextId ?? $"Notice_{notice.Type}", arguments);
        Edit<Notices>().Add(notice);
    }

    /// <summary>Clients ask for this constantly on the map, so this keeps the world moving around idle users.</summary>
    public async Task<ChatInformation2Response?> GetChatInformation2(long timeZoneOffset, ChatInformationRequest reqParam)
    {
        LetBotsVisitNearby();
        LetBotsAnswer();
        TellNews();
        return new() { NotificationList = DescribeNotices(), NewEmblemList = [] };
    }

    ChatMessage2Value[] DescribeNotices() =>
    [
        .. Read<Notices>().Lines.Where(notice => notice.Time <= Now && !IsOver(notice)).Select(notice => new ChatMessage2Value
        {
            MessageKey = notice.Key,
            MessageType = CHAT_MESSAGE_TYPE.SystemNotification,
            Message = notice.Text.In(Read<Presence>().Language),
            CreateTime = notice.Time,
            NotificationValue = new()
            {
                NotificationType = notice.Type,
                PopupFlag = NOTIFICATION_POPUP_FLAG.Popup,
                StadiumKey = notice.Stadium,
                LimitType = notice.Until is null ? NOTIFICATION_LIMIT_TYPE.None
                    : notice.CountsDown ? NOTIFICATION_LIMIT_TYPE.Minute : NOTIFICATION_LIMIT_TYPE.DateTime,
                LimitTick = notice.CountsDown ? (notice.Until - Now)?.Ticks : notice.Until?.Ticks,
            },
        }),
    ];

    bool IsOver(Notice notice) => notice.Until <= Now || notice.Type switch
    {
        NOTIFICATION_TYPE.CheckinBonusStadium => BoosterAt(notice.Stadium!.Value) is null,
        NOTIFICATION_TYPE.NewUserPresentBox => !WaitingPresents().Any(),
        _ => World.Missions.Find(mission => mission.MissionId == notice.Mission) is { } mission && !HasWaitingReward(mission),
    };

    /// <summary>Increases with time, even within a millisecond: clients compare keys to find out what is newer.</summary>
    Ulid NewKey()
    {
        Span<byte> rest = stackalloc byte[10];
        Random.Shared.NextBytes(rest);
        BinaryPrimitives.WriteInt32BigEndian(rest, Interlocked.Increment(ref keysMade) & int.MaxValue);
        return Ulid.NewUlid(new DateTimeOffset(Now), rest);
    }
}
