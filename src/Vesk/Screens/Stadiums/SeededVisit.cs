namespace Vesk;

/// <summary>
/// For developers who open a stadium's screen by itself: checks the user in at the home stadium. Only a developer's server admits
/// somebody who isn't there.
/// </summary>
static class SeededVisit
{
    public static async Task<StadiumDetail?> Enter()
    {
        var server = ZRConnectionManager.Instance!;
        if (WorldManager.Instance?.UserDetail?.HomeStadium is not { } home) return null;
        if (await server.GetStadiumDetailData(home.StadiumKey) is not { Locations: [{ } place, ..] } stadium) return null;
        await server.TestCheckInStadium(home.StadiumKey, place.Latitude, place.Longitude);
        return stadium;
    }
}
