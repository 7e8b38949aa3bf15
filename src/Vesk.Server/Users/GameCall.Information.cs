namespace Vesk.Server;

sealed partial class GameCall
{
    public async Task<MapMenuInformationResponse?> GetMapMenuInformation()
    {
        var seen = Read<ViewTimes>();
        return new()
        {
            NewCounts = new()
            {
                PresentBoxCount = NewPresents(seen.Presents),
                InformationNewsCount = World.News.Count(news => news.Date > seen.Information),
                MissionCount = WaitingMissionRewards(),
                FriendCount = NewFriendPlayers(seen.FriendPlayers),
                ItemCount = NewItems(seen.Items),
                FollowRequestCount = NewFollowRequests(seen.FollowRequests),
            },
            ValidItems = new() { UsingItems = RunningItems() },
            OpponentChallengerBonusList = [],
        };
    }

    public async Task<InformationUrlValue?> GetInformationUrl() => new() { WebPageUrl = PageAddress("Information/") };

    public async Task<SnsInvitationUrlValue?> GetSnsInvitationUrl() => new() { WebPageUrl = PageAddress("Invite") };

    /// <summary>There are no events to announce.</summary>
    public async Task<PopupEventResponse?> CheckPopupEvent() => new();

    string PageAddress(string page) => $"{World.Address}/web/{Read<Presence>().Language}/{page}";
}
