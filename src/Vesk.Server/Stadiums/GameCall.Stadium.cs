namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<TileStadiumsListResponse?> GetTileStadiumsListWaiting(double lat, double lon, bool requestFullData) => new();

    public async Task<NoEntryZoneResponse?> GetNoEntryZoneList(double lat, double lon) => new();

    public async Task<StadiumSimpleInfo?> GetStadiumSimpleInfo(Ulid stadiumKey) => new();

    public async Task<StadiumDetail?> GetStadiumDetailData(Ulid stadiumKey) => new();

    public async Task<StadiumItemInfo?> GetStadiumItemInfo(Ulid stadiumKey, bool disableCache) => new();

    public async Task<StadiumCheckinInfo?> GetStadiumCheckinInfo(Ulid stadiumKey) => new();

    public async Task<int> GetStadiumUserCount(Ulid stadiumKey) => 0;

    public async Task<StadiumCheckin?> CheckInStadium2(StadiumCheckinRequest req) => new();

    public async Task<APIResponse?> LeaveStadium2(StadiumLeaveRequest req) => new();

    public async Task<CheckinStadiumListResponse?> GetCheckinStadiumList() => new();

    public async Task<bool> ChangeHomeStadium(Ulid stadiumKey) => false;

    public async Task<WarpToStadiumResponse?> SetWarpToStadium(WarpToStadiumRequest req) => new();

    public async Task<StadiumNameChangeResponse?> CheckStadiumName(string name) => new();

    public async Task<StadiumNameChangeResponse?> ChangeStadiumNameByReward(Ulid stadiumKey, string name) => new();

    public async Task<StadiumCheckin?> TestCheckInStadium(Ulid stadiumKey, double lat, double lon) => new();

    public async Task TestSetStadiumLevel(Ulid stadiumKey, int level)
    {
    }

    public async Task TestSetStadiumCheckinTotalCount(Ulid stadiumKey, int checkinCount)
    {
    }

    public async Task TestSetStadiumCheckinWeeklyCount(Ulid stadiumKey, int checkinCount)
    {
    }
}
