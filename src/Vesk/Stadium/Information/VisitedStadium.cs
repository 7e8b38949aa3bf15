namespace Vesk.Stadium;

static class VisitedStadium
{
    /// <summary>The stadium that the user visits. Who opens a page about it without a visit sees his home.</summary>
    /// <returns>Null if the user is nowhere and has none.</returns>
    public static async Task<StadiumInfomation?> Find()
    {
        var stadium = WorldManager.GetCurrentStadiumInfo();
        if (stadium.StadiumKey != default) return stadium;
        var home = WorldManager.Instance?.UserDetail?.HomeStadium;
        if (home == null || await ZRConnectionManager.Instance!.GetStadiumDetailData(home.StadiumKey) is not { } detail) return null;
        WorldManager.SetCurrentStadiumInfo(StadiumInfomation.Of(detail));
        return WorldManager.GetCurrentStadiumInfo();
    }
}
