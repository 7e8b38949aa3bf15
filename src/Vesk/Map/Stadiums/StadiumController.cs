using System.Numerics;

namespace Vesk.Map;

/// <summary>
/// The stadiums on the map, one for each place. New ones appear one per frame, nearest first, to keep every frame short.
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

    /// <summary>Queues what the server has sent, in place of whatever still waits.</summary>
    /// <param name="distanceOf">From the user.</param>
    public void SetNewInfo(IEnumerable<StadiumInfomation> stadiums, Func<LatLng, float> distanceOf) => waiting = new(InRange(stadiums, distanceOf));

    /// <summary>Queues the stadiums seen earlier in this run, behind any that the server has already sent.</summary>
    public void CacheStadiumQueue(Func<LatLng, float> distanceOf)
    {
        foreach (var stadium in InRange(WorldManager.Instance!.MapStadiumCache, distanceOf))
            if (!icons.ContainsKey(PlaceOf(stadium)) && waiting.All(other => other.StadiumKey != stadium.StadiumKey)) waiting.Enqueue(stadium);
    }

    /// <summary>Shows the next one that waits, or renews it.</summary>
    /// <param name="isForbidden">Whether a place lies where no stadium may be.</param>
    /// <returns>The stadium if it is new, else null.</returns>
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

    /// <summary>Moves all stadiums to their points on a new plane, and removes those that are far away now.</summary>
    public void FloatingOriginAdjust(Func<LatLng, Vector3> toWorld)
    {
        foreach (var (place, icon) in icons)
        {
            icon.Transform.LocalPosition = toWorld(place);
            if (icon.Transform.LocalPosition.Length() >= OverRange) Remove(place);
        }
    }

    public StadiumIcon? Find(Ulid stadiumKey) => icons.Values.FirstOrDefault(icon => icon.Information.StadiumKey == stadiumKey);

    /// <summary>Whether any user's stadium is closer than this.</summary>
    public bool IsGetStadiumRange(Vector3 point, float range) =>
        icons.Values.Any(icon => icon.Information.Type == STADIUM_TYPE.UserStadium && Vector3.Distance(icon.Transform.Position, point) < range);

    /// <summary>Whether no stadium is this close.</summary>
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

    /// <summary>Keeps the latest data of each stadium after the map closes, to show it at once next time.</summary>
    static void Remember(StadiumInfomation stadium)
    {
        var known = WorldManager.Instance!.MapStadiumCache;
        known.RemoveAll(old => old.StadiumKey == stadium.StadiumKey);
        if (known.Count >= MostRemembered) known.RemoveAt(0);
        known.Add(stadium);
    }

    static LatLng PlaceOf(StadiumInfomation stadium) => new(stadium.Latitude, stadium.Longitude);
}
