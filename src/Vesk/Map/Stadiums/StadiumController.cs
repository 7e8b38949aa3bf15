using System.Numerics;

namespace Vesk.Map;

/// <summary>
/// The stadiums on the map, one for each place. New ones come one a frame, the nearest first, so that no frame takes long.
/// </summary>
sealed class StadiumController : Component
{
    /// <summary>In metres: what is farther away isn't kept.</summary>
    const float OverRange = 1000;

    const int MostRemembered = 200;

    readonly Dictionary<LatLng, StadiumIcon> icons = [];
    Queue<StadiumInfomation> waiting = [];

    public IEnumerable<StadiumIcon> Icons => icons.Values;

    /// <summary>Some still wait for their frame.</summary>
    public bool IsPlacing => waiting.Count > 0;

    /// <summary>What the server has told takes the place of what still waits.</summary>
    /// <param name="distanceOf">From the user.</param>
    public void SetNewInfo(IEnumerable<StadiumInfomation> stadiums, Func<LatLng, float> distanceOf) => waiting = new(InRange(stadiums, distanceOf));

    /// <summary>Those that this run has seen come behind what the server has told, if it was faster.</summary>
    public void CacheStadiumQueue(Func<LatLng, float> distanceOf)
    {
        foreach (var stadium in InRange(WorldManager.Instance!.MapStadiumCache, distanceOf))
            if (!icons.ContainsKey(PlaceOf(stadium)) && waiting.All(other => other.StadiumKey != stadium.StadiumKey)) waiting.Enqueue(stadium);
    }

    /// <summary>Shows the next one that waits, or renews it.</summary>
    /// <param name="isForbidden">Whether a place lies where no stadium may be.</param>
    /// <returns>It, if it wasn't there yet.</returns>
    public StadiumIcon? PlaceNext(Func<LatLng, Vector3> toWorld, Func<Vector3, bool> isForbidden)
    {
        if (!waiting.TryDequeue(out var stadium)) return null;
        Remember(stadium);
        var place = PlaceOf(stadium);
        var point = toWorld(place);
        if (isForbidden(point)) Remove(place);
        else if (icons.TryGetValue(place, out var known)) known.Renew(stadium);
        else
        {
            var icon = icons[place] = StadiumIcon.Build(stadium);
            icon.Transform.LocalPosition = point;
            return icon.On(Actor);
        }
        return null;
    }

    /// <summary>Puts all where they belong on a new plane, and lets those go that are far away now.</summary>
    public void FloatingOriginAdjust(Func<LatLng, Vector3> toWorld)
    {
        foreach (var (place, icon) in icons)
        {
            icon.Transform.LocalPosition = toWorld(place);
            if (icon.Transform.LocalPosition.Length() >= OverRange) Remove(place);
        }
    }

    public StadiumIcon? Find(Ulid stadiumKey) => icons.Values.FirstOrDefault(icon => icon.Information.StadiumKey == stadiumKey);

    /// <summary>A user's stadium is closer than that.</summary>
    public bool IsGetStadiumRange(Vector3 point, float range) =>
        icons.Values.Any(icon => icon.Information.Type == STADIUM_TYPE.UserStadium && Vector3.Distance(icon.Transform.Position, point) < range);

    /// <summary>No stadium is so close.</summary>
    public bool SafePointCheck(Vector3 point, float radius) => icons.Values.All(icon => Vector3.Distance(icon.Transform.Position, point) > radius);

    /// <summary>The nearest first.</summary>
    static StadiumInfomation[] InRange(IEnumerable<StadiumInfomation> stadiums, Func<LatLng, float> distanceOf) =>
    [
        .. stadiums.Select(stadium => (Stadium: stadium, Distance: distanceOf(PlaceOf(stadium))))
            .Where(entry => entry.Distance <= OverRange && entry.Stadium.GetAssetAddress() != "").OrderBy(entry => entry.Distance).Select(entry => entry.Stadium)
    ];

    void Remove(LatLng place)
    {
        if (icons.Remove(place, out var icon)) icon.Actor.Destroy();
    }

    /// <summary>The newest that is known of each stadium outlives the map, so that it comes back at once.</summary>
    static void Remember(StadiumInfomation stadium)
    {
        var known = WorldManager.Instance!.MapStadiumCache;
        known.RemoveAll(old => old.StadiumKey == stadium.StadiumKey);
        if (known.Count >= MostRemembered) known.RemoveAt(0);
        known.Add(stadium);
    }

    static LatLng PlaceOf(StadiumInfomation stadium) => new(stadium.Latitude, stadium.Longitude);
}
