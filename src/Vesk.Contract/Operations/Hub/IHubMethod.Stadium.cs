/*
 * Covers finding stadiums on the map, reading their data, checking in and out, changing the home
 * stadium, warping, naming, and the contribution rankings and rewards. The map calls start from a
 * position, and most others take a stadium's key. Check-in and leave carry their arguments in
 * request objects instead.
 */
namespace Vesk.Contract;

public partial interface IHubMethod
{
    Task<TileStadiumsListResponse?> GetTileStadiumsListWaiting(double lat, double lon, bool requestFullData);
    Task<NoEntryZoneResponse?> GetNoEntryZoneList(double lat, double lon);

    Task<StadiumSimpleInfo?> GetStadiumSimpleInfo(Ulid stadiumKey);
    Task<StadiumDetail?> GetStadiumDetailData(Ulid stadiumKey);
    Task<StadiumItemInfo?> GetStadiumItemInfo(Ulid stadiumKey, bool disableCache);
    Task<StadiumCheckinInfo?> GetStadiumCheckinInfo(Ulid stadiumKey);
    /// <summary>
    /// Returns a plain number, so unlike the nullable answers around it, it has no null with which
    /// to report a failure; 0 is a count like any other.
    /// </summary>
    Task<int> GetStadiumUserCount(Ulid stadiumKey);

    Task<StadiumCheckin?> CheckInStadium2(StadiumCheckinRequest req);
    Task<APIResponse?> LeaveStadium2(StadiumLeaveRequest req);
    Task<CheckinStadiumListResponse?> GetCheckinStadiumList();

    Task<bool> ChangeHomeStadium(Ulid stadiumKey);
    Task<WarpToStadiumResponse?> SetWarpToStadium(WarpToStadiumRequest req);
    /// <summary>
    /// Takes only the name and no stadium, so it changes nothing on a particular stadium;
    /// ChangeStadiumNameByReward does that.
    /// </summary>
    Task<StadiumNameChangeResponse?> CheckStadiumName(string name);

    /// <summary>Uses up the naming right that the user has won.</summary>
    Task<StadiumNameChangeResponse?> ChangeStadiumNameByReward(Ulid stadiumKey, string name);

    /// <summary>The ranking of the last finished week.</summary>
    Task<StadiumContributionRankingResponse?> GetStadiumContributionRanking(Ulid stadiumKey);

    /// <summary>The ranking of the current week.</summary>
    Task<StadiumContributionRankingResponse?> GetProvisionalStadiumContributionRanking(Ulid stadiumKey);

    Task<StadiumContributionRanking2Response?> GetStadiumContributionRanking2(Ulid stadiumKey);
    Task<StadiumContributionLogResponse?> GetStadiumContributionLog(Ulid stadiumKey);
    Task<StadiumContributionRewardResult?> GetStadiumContributionReward(Ulid stadiumKey);
}
