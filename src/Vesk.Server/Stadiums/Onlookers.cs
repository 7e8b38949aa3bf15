using System.Collections.Concurrent;

namespace Vesk.Server;

/// <summary>Who looks at the map, and where, so that they can be told when a stadium near them changes.</summary>
sealed class Onlookers
{
    /// <summary>Updating its map costs a client some time, so it is asked to do so at most this often.</summary>
    static readonly TimeSpan pause = TimeSpan.FromMinutes(1);

    readonly ConcurrentDictionary<Ulid, (Place Place, DateTime Looked)> places = new();

    public void Look(Ulid user, Place place, DateTime now) => places[user] = (place, now);

    public Place? PlaceOf(Ulid user) => places.TryGetValue(user, out var seen) ? seen.Place : null;

    /// <summary>Users with this place on their map.</summary>
    public IEnumerable<Ulid> Near(Place place) => places.Where(seen => seen.Value.Place.DistanceTo(place) <= StadiumPlan.Reach).Select(seen => seen.Key);

    /// <summary>Asks every client near this place to update its map, except those that have just done so.</summary>
    public void Call(IClients clients, Place place, DateTime now)
    {
        foreach (var (user, seen) in places)
        {
            if (!clients.IsConnected(user))
            {
                places.TryRemove(user, out _);
            }
            else if ((now - seen.Looked).Duration() > pause && seen.Place.DistanceTo(place) <= StadiumPlan.Reach)
            {
                places[user] = (seen.Place, now);
                clients.To(user).UpdateTileStadiumList();
            }
        }
    }
}
