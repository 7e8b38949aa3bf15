namespace Vesk.Map;

/// <summary>How much of a stadium is shown follows from how far it is.</summary>
enum StadiumReach
{
    /// <summary>Its silhouette with its number.</summary>
    Far,

    /// <summary>All that there is to see.</summary>
    Near,

    /// <summary>It is on the radar, and challengers stand around it.</summary>
    OnRadar,

    /// <summary>The user can go in.</summary>
    Open
}

/// <summary>In metres.</summary>
/// <param name="Entering">How near the user has to be to go in.</param>
readonly record struct Ranges(float Entering, float Radar)
{
    const float View = 200;

    public static readonly Ranges Usual = new(60, 100);

    /// <summary>While the user looks for a home.</summary>
    public static readonly Ranges Tutorial = new(100, 100);

    /// <summary>A zone candy works.</summary>
    public static readonly Ranges Zone = new(120, 120);

    public StadiumReach Of(float distance) =>
        distance <= Entering ? StadiumReach.Open : distance <= Radar ? StadiumReach.OnRadar : distance <= View ? StadiumReach.Near : StadiumReach.Far;
}
