namespace Vesk;

/// <summary>
/// For a developer who opens a screen of a stadium by itself: he is at his home stadium. Only a developer's server lets somebody in
/// who isn't there.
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
