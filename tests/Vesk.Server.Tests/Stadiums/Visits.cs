namespace Vesk.Server.Tests.Stadiums;

static class Visits
{
    /// <summary>The home stadium, which new players have at the place where the game starts.</summary>
    public static async Task<Ulid> Home(this TestPlayer player) => (await player.Hub.GetUserDetail(default))!.HomeStadium!.StadiumKey;

    /// <summary>Goes to a stadium and checks in there.</summary>
    public static async Task<StadiumCheckin> CheckIn(this TestPlayer player, Ulid stadium)
    {
        var place = (await player.Hub.GetStadiumDetailData(stadium))!.Locations![0];
        return (await player.Hub.CheckInStadium2(new()
        {
            StadiumKey = stadium,
            CheckinMode = STADIUM_CHECKIN_MODE.Real,
            Latitude = place.Latitude,
            Longitude = place.Longitude,
        }))!;
    }

    public static async Task Leave(this TestPlayer player, Ulid stadium) =>
        Assert.True((await player.Hub.LeaveStadium2(new() { StadiumKey = stadium, Reason = STADIUM_LEAVE_REASON.UserLeave }))!.Ok);
}
