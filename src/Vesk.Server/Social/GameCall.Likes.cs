namespace Vesk.Server;

/// <content>A few likes a day, at most one for each other user.</content>
sealed partial class GameCall
{
    const int LikesPerDay = 10;

    public async Task<SendNiceResponse?> SendNice(Ulid niceUserKey)
    {
        if (niceUserKey == User || !UserExists(niceUserKey)) throw new Refusal(ERROR_CODE.UserIsNotFound);
        var sent = Edit<LikesSent>();
        if (sent.Day != Today) (sent.Day, sent.To) = (Today, []);
        if (sent.To.ContainsKey(niceUserKey)) throw new Refusal(ERROR_CODE.UserSendNiceMultiple);
        if (sent.To.Count >= LikesPerDay) throw new Refusal(ERROR_CODE.UserSendNiceLimitOfDay);

        sent.To[niceUserKey] = Now;
        Count(Deed.LikeSent);
        return new()
        {
            TotalNice = ++Documents.Edit<LikesReceived>(niceUserKey).Total,
            RemainNice = Likes().Remain,
            MaxCount = LikesPerDay,
        };
    }

    public async Task TestResetNiceSend(Ulid userKey) => Anyone(userKey).Edit<LikesSent>().To.Clear();

    /// <summary>Likes that the user has received, and how many may still be sent today.</summary>
    (long Total, int Remain) Likes() => (Read<LikesReceived>().Total, LikesPerDay - LikesToday().Count);

    Dictionary<Ulid, DateTime> LikesToday() => Read<LikesSent>() is { To: var sent } last && last.Day == Today ? sent : [];
}
