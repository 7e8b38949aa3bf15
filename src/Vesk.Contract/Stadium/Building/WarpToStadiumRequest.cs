namespace Vesk.Contract;

public partial class WarpToStadiumRequest
{
    /// <summary>The followed user whose stadium is the target.</summary>
    [Key("follow_key")] public Ulid FollowKey { get; set; }

    [Key("lat")] public double Latitude { get; set; }
    [Key("lon")] public double Longitude { get; set; }
}
