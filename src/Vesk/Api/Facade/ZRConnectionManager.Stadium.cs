/*
 * Finds stadiums on the map, reads their details, and handles check-ins, warps, names and
 * contributions. Map queries take a position, calls about one stadium take its key, and checking
 * in, leaving and warping take a request object that the caller fills. Where a method has isLock,
 * it goes to Ask unchanged. Its default is false for the map, the details and the items, but true
 * for check-in and contribution data, so look at the signature before relying on it.
 */
namespace Vesk.Api;

/// <content>The map and its stadiums.</content>
public sealed partial class ZRConnectionManager
{
    public Task<TileStadiumsListResponse?> GetTileStadiumsListWaiting(double lat, double lon, bool requestFullData = false, bool isLock = false) =>
        Ask(hub => hub.GetTileStadiumsListWaiting(lat, lon, requestFullData), isLock);

    public Task<NoEntryZoneResponse?> GetNoEntryZoneList(double lat, double lng, bool isLock = false) =>
        Ask(hub => hub.GetNoEntryZoneList(lat, lng), isLock);

    public Task<StadiumSimpleInfo?> GetStadiumSimpleInfo(Ulid stadiumKey) => Ask(hub => hub.GetStadiumSimpleInfo(stadiumKey));

    public Task<StadiumDetail?> GetStadiumDetailData(Ulid stadiumKey, bool isLock = false) =>
        Ask(hub => hub.GetStadiumDetailData(stadiumKey), isLock);

    /// <summary>
    /// disableCache is only sent along with the request; this method has no copy of its own to
    /// skip.
    /// </summary>
    public Task<StadiumItemInfo?> GetStadiumItemInfo(Ulid stadiumKey, bool disableCache = false, bool isLock = false) =>
        Ask(hub => hub.GetStadiumItemInfo(stadiumKey, disableCache), isLock);

    public Task<StadiumCheckinInfo?> GetStadiumCheckinInfo(Ulid stadiumKey, bool isLock = true) => Ask(hub => hub.GetStadiumCheckinInfo(stadiumKey), isLock);

    /// <summary>
    /// A plain int has no null to mark a missing answer, unlike the nullable responses around it.
    /// </summary>
    public Task<int> GetStadiumUserCount(Ulid stadiumKey) => Ask(hub => hub.GetStadiumUserCount(stadiumKey));

    /// <summary>
    /// The hub method is CheckInStadium2, and LeaveStadium likewise calls LeaveStadium2, so search
    /// for those names when following a check-in.
    /// </summary>
    public Task<StadiumCheckin?> CheckInStadium(StadiumCheckinRequest stadiumCheckinRequest) =>
        Ask(hub => hub.CheckInStadium2(stadiumCheckinRequest));

    public Task<APIResponse?> LeaveStadium(StadiumLeaveRequest stadiumLeaveRequest) => Ask(hub => hub.LeaveStadium2(stadiumLeaveRequest));

    public Task<CheckinStadiumListResponse?> GetCheckinStadiumList() => Ask(hub => hub.GetCheckinStadiumList());

    /// <summary>
    /// The bool is the whole answer: there is no response object that could carry a reason.
    /// </summary>
    public Task<bool> ChangeHomeStadium(Ulid stadiumKey) => Ask(hub => hub.ChangeHomeStadium(stadiumKey));

    public Task<WarpToStadiumResponse?> SetWarpToStadium(WarpToStadiumRequest warpToStadiumRequest) =>
        Ask(hub => hub.SetWarpToStadium(warpToStadiumRequest));

    /// <summary>
    /// Takes the name alone, without a stadium. ChangeStadiumNameByReward doesn't build on this
    /// call and needs the name again, together with the key.
    /// </summary>
    public Task<StadiumNameChangeResponse?> CheckStadiumName(string name) => Ask(hub => hub.CheckStadiumName(name));

    public Task<StadiumNameChangeResponse?> ChangeStadiumNameByReward(Ulid stadiumKey, string name) =>
        Ask(hub => hub.ChangeStadiumNameByReward(stadiumKey, name));

    /// <summary>The ranking of the last finished week.</summary>
    public Task<StadiumContributionRankingResponse?> GetStadiumContributionRanking(Ulid stadiumKey) =>
        Ask(hub => hub.GetStadiumContributionRanking(stadiumKey));

    /// <summary>The ranking of the current week.</summary>
    public Task<StadiumContributionRankingResponse?> GetProvisionalStadiumContributionRanking(Ulid stadiumKey) =>
        Ask(hub => hub.GetProvisionalStadiumContributionRanking(stadiumKey));

    /// <summary>
    /// Answers with another type than GetStadiumContributionRanking does, so one can't simply
    /// replace the other.
    /// </summary>
    public Task<StadiumContributionRanking2Response?> GetStadiumContributionRanking2(Ulid stadiumKey, bool isLock = true) =>
        Ask(hub => hub.GetStadiumContributionRanking2(stadiumKey), isLock);

    public Task<StadiumContributionLogResponse?> GetStadiumContributionLog(Ulid stadiumKey, bool isLock = true) =>
        Ask(hub => hub.GetStadiumContributionLog(stadiumKey), isLock);

    public Task<StadiumContributionRewardResult?> GetStadiumContributionReward(Ulid stadiumKey, bool isLock = true) =>
        Ask(hub => hub.GetStadiumContributionReward(stadiumKey), isLock);
}
