/*
 * Checks stadium requests, centred on the stadium in _stadiumKey. Home reads that stadium's first
 * location, and its coordinates feed the check-in and the searches by tile. GetStadiumDetailData
 * leaves an opponent's key in _stadiumPlayerKey, or nobody if no one suits. ChangeHomeStadium
 * moves the user to a neighbouring stadium and back, so _stadiumKey still names the home
 * afterwards.
 */
namespace Vesk.DevTools;

/// <content>What a stadium reports, who comes there, and which one is the user's home.</content>
public sealed partial class APITest
{
    const int StadiumsToLookAt = 3, HomeTicket = 30002;

    /// <summary>
    /// Sends a request at every call and needs at least one location in the reply. Callers run
    /// Judge.Begin first, so that it counts under their name.
    /// </summary>
    async Task<LocationValue> Home() => (await Judge.Does(Server.GetStadiumDetailData(_stadiumKey))).Locations![0];

    async Task CheckInStadium()
    {
        Judge.Begin(nameof(CheckInStadium));
        var home = await Home();
        await Judge.Does(Server.CheckInStadium(At(_stadiumKey)), checkin => checkin.StadiumDetail?.StadiumKey == _stadiumKey);
        await Judge.Refuses(Server.CheckInStadium(At(nobody)));

        // Both requests use the home coordinates and the same mode, so the stadium key is the sole
        // difference between the accepted and the refused one.
        StadiumCheckinRequest At(Ulid stadium) => new() { StadiumKey = stadium, CheckinMode = STADIUM_CHECKIN_MODE.Real, Latitude = home.Latitude, Longitude = home.Longitude };
    }

    async Task GetStadiumCheckinInfo()
    {
        Judge.Begin(nameof(GetStadiumCheckinInfo));
        // Needs a check-in already on record, such as the one CheckInStadium makes.
        await Judge.Does(Server.GetStadiumCheckinInfo(_stadiumKey), info => info.TotalCount > 0);
        await Judge.Refuses(Server.GetStadiumCheckinInfo(nobody));
    }

    async Task GetStadiumSimpleInfo()
    {
        Judge.Begin(nameof(GetStadiumSimpleInfo));
        await Judge.Does(Server.GetStadiumSimpleInfo(_stadiumKey), stadium => stadium.StadiumKey == _stadiumKey);
        await Judge.Does(Server.GetStadiumItemInfo(_stadiumKey));
        await Judge.Does(Server.GetStadiumContributionRanking(_stadiumKey));
        await Judge.Does(Server.GetStadiumContributionLog(_stadiumKey));
        // This call returns a bare number, so it goes to Holds instead of Does. Zero visitors is a
        // valid answer.
        Judge.Holds(await Server.GetStadiumUserCount(_stadiumKey) >= 0);
    }

    /// <summary>Finds an opponent: somebody who is there now and whom the user hasn't met.</summary>
    async Task GetStadiumDetailData()
    {
        Judge.Begin(nameof(GetStadiumDetailData));
        var detail = await Judge.Does(Server.GetStadiumDetailData(_stadiumKey), stadium => stadium.StadiumKey == _stadiumKey);
        // Both ends of the time window count: somebody listed from 10:00 to 11:00 still qualifies
        // at 11:00 exactly. Players in _ignoreFriendBattleList are passed over.
        _stadiumPlayerKey = detail.StadiumPlayerList!
            .FirstOrDefault(player => !_ignoreFriendBattleList.Contains(player.PlayerKey) && player.AppearStartDateTime <= Time.UtcNow && Time.UtcNow <= player.AppearEndDateTime)?.PlayerKey ?? nobody;
    }

    async Task GetTileStadiumsListWaiting()
    {
        Judge.Begin(nameof(GetTileStadiumsListWaiting));
        var home = await Home();
        var list = await Judge.Does(Server.GetTileStadiumsListWaiting(home.Latitude, home.Longitude), list => list.Tiles is { Length: > 0 });
        // A tile without a list counts as empty. With tiles of 2, none and 4 stadiums, both of the
        // first and one of the last are looked at.
        foreach (var stadium in list.Tiles!.SelectMany(tile => tile.StadiumList ?? []).Take(StadiumsToLookAt))
            await Judge.Does(Server.GetStadiumDetailData(stadium.StadiumKey), detail => detail.StadiumKey == stadium.StadiumKey);
    }

    async Task ChangeHomeStadium()
    {
        Judge.Begin(nameof(ChangeHomeStadium));
        var home = await Home();
        var near = await Judge.Does(Server.GetTileStadiumsListWaiting(home.Latitude, home.Longitude));
        // First throws if the tiles hold no stadium besides the current home.
        var (before, next) = (_stadiumKey, near.Tiles!.SelectMany(tile => tile.StadiumList ?? []).First(stadium => stadium.StadiumKey != _stadiumKey).StadiumKey);
        // Two tickets, for the move there and the move back.
        await TestSetUserItem(HomeTicket, 2);
        // The old home comes last, which restores the state that other tests rely on.
        foreach (var stadium in new[] { next, before })
        {
            Judge.Holds(await Server.ChangeHomeStadium(stadium));
            Judge.Equal(stadium, (await GetUserDetailSelfTest()).HomeStadium!.StadiumKey);
        }
    }
}
