/*
 * Answers what the client needs for its map menu, web pages and event popup. The news count goes
 * through IsNew, which compares each date with the time the user last viewed the information list,
 * so it drops once UpdateInformationViewTime stores a later time. The page addresses all come from
 * PageAddress.
 */
namespace Vesk.Server;

sealed partial class GameCall
{
    public async Task<MapMenuInformationResponse?> GetMapMenuInformation()
    {
        return new()
        {
            NewCounts = new()
            {
                PresentBoxCount = NewPresents(),
                InformationNewsCount = World.News.Count(news => IsNew(news.Date, seen => seen.Information)),
                MissionCount = WaitingMissionRewards(),
                FriendCount = NewFriendPlayers(),
                ItemCount = NewItems(),
                FollowRequestCount = NewFollowRequests(),
            },
            ValidItems = new() { UsingItems = RunningItems() },
            OpponentChallengerBonusList = [],
        };
    }

    public async Task<InformationUrlValue?> GetInformationUrl() => new() { WebPageUrl = PageAddress("Information/") };

    public async Task<SnsInvitationUrlValue?> GetSnsInvitationUrl() => new() { WebPageUrl = PageAddress("Invite") };

    /// <summary>Events are announced by the operator.</summary>
    public async Task<PopupEventResponse?> CheckPopupEvent() => World.Operator.Event is not var (key, title, time) ? new() : new()
    {
        HasEvent = true,
        EventKey = key,
        Title = title,
        InfoTime = time,
        EventPageUrl = PageAddress("Information/EventList"),
        BannerUrl = BannerAddress(World.AlbumPages[0]),
    };

    /// <summary>
    /// The language is the one Arrive stored when a client of the user last connected, so pages
    /// follow that client's language.
    /// </summary>
    string PageAddress(string page) => $"{World.Address}/web/{Read<Presence>().Language}/{page}";
}
