namespace Vesk.Server;

/// <content>Where stadiums and users are.</content>
sealed partial class GameCall
{
    /// <summary>Nobody runs faster, in metres a second.</summary>
    const double RunningSpeed = 10;

    /// <summary>Shorter ways are not worth writing down.</summary>
    const double ShortestWalk = 50;

    /// <summary>Maps look again after a shorter way than this, so whoever is farther away didn't walk.</summary>
    const double LongestWalk = 500;

    public Place PlaceOf(Ulid stadium) => FindStadium(stadium).Place;

    /// <summary>The nearest first.</summary>
    public IReadOnlyList<Ulid> StadiumsNear(Place place, double metres) =>
    [
        .. StadiumsAround(place).Select(stadium => (stadium.Key, Distance: stadium.Place.DistanceTo(place)))
            .Where(stadium => stadium.Distance <= metres).OrderBy(stadium => stadium.Distance).Select(stadium => stadium.Key),
    ];

    /// <summary>Where a client of the user was last, if it ever told.</summary>
    public Place? WhereIs(Ulid user) =>
        Documents.Read<Whereabouts>(user) is { Time: var time } last && time != default ? new(last.Latitude, last.Longitude) : null;

    /// <summary>Lets people come to the stadiums around the asking user, so that there is company for whoever only waits.</summary>
    public void LookAround()
    {
        const double sight = 500;
        const int stadiums = 3;
        if (WhereIs(User) is not { } place) return;
        foreach (var stadium in StadiumsNear(place, sight).Take(stadiums))
            ReceiveVisitors(stadium);
    }

    /// <summary>A position from outside, or a refusal when there is no such place.</summary>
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

    /// <summary>Notes where the asking user is. What lies between two places was walked, unless it went too fast.</summary>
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

    /// <summary>Lets everybody who has this stadium on the map see what has changed.</summary>
    void CallOnlookers(Stadium stadium) => Documents.Afterwards(() => World.Onlookers.Call(World.Clients, stadium.Place, Now));

    internal sealed class Whereabouts
    {
        public double Latitude { get; set; }
        public double Longitude { get; set; }
        public DateTime Time { get; set; }
    }
}
