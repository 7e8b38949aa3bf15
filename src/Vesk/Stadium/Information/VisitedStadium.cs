namespace Vesk.Stadium;

static class VisitedStadium
{
    /// <summary>Returns the stadium that the user visits, or their home stadium if there is no visit.</summary>
    /// <returns>Null if there is neither a visit nor a home.</returns>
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
