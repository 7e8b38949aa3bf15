namespace Vesk.Server;

/// <content>Where stadiums and users are.</content>
sealed partial class GameCall
{
    /// <summary>In metres per second; nobody runs faster.</summary>
    const double RunningSpeed = 10;

    /// <summary>In metres; shorter distances aren't worth recording.</summary>
    const double ShortestWalk = 50;

    /// <summary>Maps refresh after a shorter distance than this, so anyone farther away didn't walk.</summary>
    const double LongestWalk = 500;

    public Place PlaceOf(Ulid stadium) => FindStadium(stadium).Place;

    /// <summary>Nearest first.</summary>
    public IReadOnlyList<Ulid> StadiumsNear(Place place, double metres) =>
    [
        .. StadiumsAround(place).Select(stadium => (stadium.Key, Distance: stadium.Place.DistanceTo(place)))
            .Where(stadium => stadium.Distance <= metres).OrderBy(stadium => stadium.Distance).Select(stadium => stadium.Key),
    ];

    /// <summary>The last position reported by a client of the user, if any.</summary>
    public Place? WhereIs(Ulid user) =>
        Documents.Read<Whereabouts>(user) is { Time: var time } last && time != default ? new(last.Latitude, last.Longitude) : null;

    /// <summary>Brings visitors to the stadiums around the calling user, so that even idle users have company.</summary>
    public void LetBotsVisitNearby()
    {
        const double sight = 500;
        const int stadiums = 3;
        if (WhereIs(User) is not { } place) return;
        foreach (var stadium in StadiumsNear(place, sight).Take(stadiums))
            ReceiveVisitors(stadium);
    }

    /// <summary>Checks a position from a client, and refuses one that doesn't exist.</summary>
    static Place ReadPlace(double latitude, double longitude) => Math.Abs(latitude) <= 90 && double.IsFinite(longitude)
        ? new(latitude, Math.IEEERemainder(longitude, 360))
        : throw new Refusal(ERROR_CODE.UnknownStadium);

    Stadium FindStadium(Ulid key) => TryFindStadium(key) ?? throw new Refusal(ERROR_CODE.UnknownStadium);

    Stadium? TryFindStadium(Ulid key)
    {
        if (World.Stadiums.Find(key) is { } known) return known;
        return key != default && Documents.Has<BuiltStadium>(key) ? Documents.Read<BuiltStadium>(key).Describe(key) : null;
    }

    /// <summary>All stadiums within reach of this place, and a few more.</summary>
    IEnumerable<Stadium> StadiumsAround(Place place)
    {
        var tile = TileId.At(place);
        var built = BuiltNearby.KeysAround(tile, StadiumPlan.Reach).SelectMany(square => Documents.Read<BuiltNearby>(square).Stadiums);
        return World.Stadiums.Around(tile).Concat(built.Select(TryFindStadium).OfType<Stadium>());
    }

    /// <summary>Notes where the calling user is. The distance since the last place counts as walked, unless it was covered too fast.</summary>
    void ComeTo(Place place)
    {
        var last = Read<Whereabouts>();
        var way = last.Time == default ? double.MaxValue : place.DistanceTo(new(last.Latitude, last.Longitude));
        if (way < ShortestWalk) return;
        if (way <= Math.Min(LongestWalk, (Now - last.Time).TotalSeconds * RunningSpeed) && !IsRunning(ITEM_TYPE.MovingCandy))
            Count(Deed.Walked, (int)way);
        var now = Edit<Whereabouts>();
        (now.Latitude, now.Longitude, now.Time) = (place.Latitude, place.Longitude, Now);
    }

    /// <summary>Asks clients that show this stadium on the map to update it.</summary>
    void RefreshMapsNear(Stadium stadium) => Documents.Afterwards(() => World.Onlookers.Call(World.Clients, stadium.Place, Now));

    internal sealed class Whereabouts
    {
        public double Latitude { get; set; }
        public double Longitude { get; set; }
        public DateTime Time { get; set; }
    }
}
