namespace Vesk.Server;

/// <content>The stadiums that users call home, and those that they build.</content>
sealed partial class GameCall
{
    /// <summary>The room that a stadium needs around it, in metres. Clients offer sites at 40 metres or more.</summary>
    const double Clearance = 39;

    public async Task<bool> ChangeHomeStadium(Ulid stadiumKey)
    {
        if (TryFindStadium(stadiumKey) is null) return false;
        MoveHome(stadiumKey);
        return true;
    }

    /// <summary>Makes a stadium the calling user's home.</summary>
    public void MoveHome(Ulid stadium)
    {
        var profile = Edit<Profile>();
        if (profile.HomeStadium == stadium) return;
        if (profile.HomeStadium != default)
        {
            SendPrizes();

            // Clients show last week's result now, while the user moves, or never.
            if (TryFindStadium(profile.HomeStadium) is not null && WaitsForResult(profile.HomeStadium)) PayPrize(profile.HomeStadium);
            Documents.Edit<StadiumState>(profile.HomeStadium).Fans--;
        }

        Documents.Edit<StadiumState>(stadium).Fans++;
        profile.HomeStadium = stadium;
        PayPresents(PointsIn(stadium, Week));
    }

    /// <summary>Refuses names and places where no stadium may be built.</summary>
    public void CheckBuilding(string name, double latitude, double longitude)
    {
        World.TextRules.Accept(name, TextLimits.StadiumName);
        var place = ReadPlace(latitude, longitude);
        if (StadiumsAround(place).Any(stadium => stadium.Place.DistanceTo(place) < Clearance) || World.Stadiums.IsWater(place) || World.Operator.IsClosed(place))
            throw new Refusal(ERROR_CODE.TutorialCannotBeInstalledStadium);
    }

    /// <summary>Builds a stadium for the calling user and returns its key.</summary>
    public Ulid BuildStadium(string name, double latitude, double longitude, int level = 1)
    {
        var (key, place) = (Ulid.NewUlid(), ReadPlace(latitude, longitude));
        var built = Documents.Edit<BuiltStadium>(key);
        built.Name = World.TextRules.Accept(name, TextLimits.StadiumName);
        (built.Latitude, built.Longitude) = (place.Latitude, place.Longitude);
        (built.Area, built.Country) = World.Stadiums.RegionOf(place);
        (built.Level, built.Builder) = (level, User);
        Documents.Edit<BuiltNearby>(BuiltNearby.KeyOf(TileId.At(place))).Stadiums.Add(key);
        return key;
    }

    /// <summary>Finds the calling user a new home if the old one has vanished from the town.</summary>
    void ReplaceLostHome()
    {
        if (Read<Profile>().HomeStadium is var home && home != default && TryFindStadium(home) is null)
            MoveHome(NearestStadium(WhereIs(User) ?? World.Options.Start));
    }

    /// <summary>The stadium nearest to a place. There is one everywhere.</summary>
    Ulid NearestStadium(Place place) => StadiumsNear(place, double.MaxValue)[0];
}
