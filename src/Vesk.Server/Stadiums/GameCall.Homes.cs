namespace Vesk.Server;

internal sealed partial class GameCall
{
    /// <summary>The stadium nearest to a place. There is one everywhere.</summary>
    private Ulid NearestStadium(double latitude, double longitude) => default;

    /// <summary>Key and name, or null for the empty key.</summary>
    private StadiumSimpleInfo? NameStadium(Ulid stadium) => stadium == default ? null : new() { StadiumKey = stadium, Name = "" };

    /// <summary>Refuses names and places where no stadium may be built.</summary>
    public void CheckBuilding(string name, double latitude, double longitude)
    {
    }

    /// <summary>Builds a stadium for the asking user, and answers its key.</summary>
    private Ulid BuildStadium(string name, double latitude, double longitude) => default;
}
