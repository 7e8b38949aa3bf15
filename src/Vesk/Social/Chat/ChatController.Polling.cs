namespace Vesk.Social;

/// <content>Keeps asking the server for what is said, one request at a time, so that no answer overtakes another.</content>
sealed partial class ChatController
{
    const double Pause = 30;

    readonly ChatLines home = new(0);
    ChatLines team = new(0);

    /// <summary>The oldest first.</summary>
    ChatLine[] news = [];

    bool hasNews;

    /// <summary>The newest notice that the user has seen in its list.</summary>
    Ulid seenNews = ReadTold();

    bool IsHeard => CurrentCategory switch
    {
        Category.Team => team.IsHeard,
        Category.Home => home.IsHeard,
        _ => hasNews
    };

    ChatLine[] ShownLines() => CurrentCategory switch
    {
        Category.Team => [.. team.Shown(World.MuteUserKeyCache)],
        Category.Home => [.. home.Shown(World.MuteUserKeyCache)],
        _ => [.. news.Reverse()]
    };

    async Task Listen()
    {
        // Users muted later are added by the screen that mutes them.
        if (await Own(Server.GetMuteUserList()) is { Ok: true, MuteUsers: { } mutes }) World.MuteUserKeyCache = [.. mutes];
        while (true)
        {
            var next = Time.UtcNow.AddSeconds(Pause);
            await Ask();
            Show();
            await Until(() => Host.IsCovered || Time.UtcNow >= next);
            if (!Host.IsCovered) continue;
            isOutdated = true;
            // Somebody may have been muted there: their lines go at once, and the server is asked again.
            await Until(() => !Host.IsCovered);
            Show();
        }
    }

    async Task Ask()
    {
        var place = World.CurrentUserLocation;
        var supported = World.UserDetail?.SupportTeamId ?? 0;
        // Each club has its own chat. A late answer still goes to the one for which it was asked.
        if (team.Team != supported) team = new(supported);
        var asking = team;
        var notices = Server.GetChatInformation(new() { Latitude = place.Latitude, Longitude = place.Longitude, SupportTeamDistance = Distance });
        var (everybody, club, system) = (Search(CHAT_TYPE.HomeStadiumChat), Search(CHAT_TYPE.SupportTeamChat), Search(CHAT_TYPE.SystemNotification));
        await Own(Task.WhenAll(notices, everybody, club, system));

        if (everybody.Outcome() is { Ok: true } heard) home.Hear(ChatLine.Of(heard));
        if (club.Outcome() is { Ok: true } heardFromClub) asking.Hear(ChatLine.Of(heardFromClub));
        if (system.Outcome() is { Ok: true } told)
            (news, hasNews) = ([.. ChatLine.OfGame(told.ChatMessageList?.Where(static notice => !WorldManager.CheckChatLimit(notice)))], true);
        if (notices.Outcome() is { Ok: true } latest) (popUps, isOutdated) = ([.. ChatLine.OfGame(latest.NotificationList)], false);

        Task<ChatMessage2Response?> Search(CHAT_TYPE type) => Server.SearchChatMessages(type, Distance, place.Latitude, place.Longitude);
    }
}
