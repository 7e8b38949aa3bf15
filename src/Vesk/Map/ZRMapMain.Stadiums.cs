using System.Numerics;

namespace Vesk.Map;

/// <content>One loop asks for the stadiums around the user, so answers can't overtake each other.</content>
sealed partial class ZRMapMain
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    /// <summary>A candy widens the radar.</summary>
    Ranges Ranges => Hud == null ? Ranges.Tutorial : Hud.HasZoneCandy ? Ranges.Zone : Ranges.Usual;

    async Task AskForStadiums()
    {
        while (true)
        {
            var query = new StadiumQuery(LatLng, Time.UtcNow);
            var next = DateTime.MinValue;
            try
            {
                Server.NeedUpdateTileStadiums = false;
                using var overlay = CallOverlay.OpenForMap();
                Show(await Own(Server.GetTileStadiumsListWaiting(query.Place.Latitude, query.Place.Longitude, requestFullData: true)));
            }
            catch (ZRAPIConnectionError) when (Server.GetConnectionStatus() == API_CONNECTION_STATUS.Connected)
            {
                next = Time.UtcNow + patience;
                query = default;
            }
            await Until(() => Hud.IsFree && Time.UtcNow >= next && query.IsOld(LatLng, Time.UtcNow, Server.NeedUpdateTileStadiums));
        }
    }

    /// <summary>Shows the stadiums of an answer, which may be none at all. Those without a location are left out.</summary>
    /// <param name="range">In metres: what is farther away is left out.</param>
    void Show(TileStadiumsListResponse? answer, float range = float.PositiveInfinity)
    {
        if (answer?.Tiles is not { } tiles) return;
        var stadiums = tiles.SelectMany(tile => tile.StadiumList ?? []).Where(stadium => stadium.Locations is { Length: > 0 }).Select(StadiumInfomation.Of);
        Stadiums.SetNewInfo(stadiums.Where(stadium => DistanceTo(new(stadium.Latitude, stadium.Longitude)) < range), DistanceTo);
    }

    /// <summary>Shows the stadiums seen earlier in this run until the server answers, without challengers the user has already fought.</summary>
    async Task ShowKnownStadiums()
    {
        if (await Own(Server.GameSessionHistory2(GAME_TYPE.Challenger, isLock: false)) is { } played) WorldManager.Instance!.ChallengerHistories = played.Histories;
        Stadiums.CacheStadiumQueue(DistanceTo);
    }

    void ShowStadiums()
    {
        if (Stadiums.PlaceNext(plane.ToWorld, IsPossibleStadiumJudgment) is { } built) Town.KeepFree(ToPlace(built.Place), built.Radius);
        var (avatar, ranges) = (AvaterController.Position, Ranges);
        foreach (var icon in Stadiums.Icons) icon.Show(Vector3.Distance(icon.Transform.Position, avatar), ranges, MapOrbit);
        Radar.PointTo(Stadiums.Icons.Where(icon => icon.IsOnRadar).Select(icon => icon.Transform.Position));
    }

    float DistanceTo(LatLng place) => Vector3.Distance(plane.ToWorld(place), AvaterController.Position);
}
