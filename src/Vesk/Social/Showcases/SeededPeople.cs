namespace Vesk.Social;

/// <summary>Whom screens about somebody show when they are opened without the way to them.</summary>
static class SeededPeople
{
    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <summary>Whoever has talked last.</summary>
    public static async Task<Ulid> Somebody() => (await Talkers()).LastOrDefault();

    /// <summary>Somebody whom the user follows: the first who asks is let in.</summary>
    public static async Task<Ulid> Followed()
    {
        if ((await Server.GetFollowList())?.UserList is [var followed, ..]) return followed.Key;
        await Talkers();
        foreach (var asking in (await Server.GetUnapprovedFollowRequestList())?.UserList ?? []) await Server.AllowUnapprovedFollowRequest(asking.Key);
        return (await Server.GetFollowList())?.UserList is [var first, ..] ? first.Key : default;
    }

    static async Task<Ulid[]> Talkers()
    {
        var place = WorldManager.Instance!.CurrentUserLocation;
        var chat = await Server.SearchChatMessages(CHAT_TYPE.HomeStadiumChat, CHAT_FIND_DISTANCE.World, place.Latitude, place.Longitude);
        return [.. (chat?.UserSimpleInfoList ?? []).Select(user => user.Key).Where(key => key != Server.GetUserKey())];
    }
}
