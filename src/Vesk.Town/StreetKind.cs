namespace Vesk.Town;

public enum StreetKind
{
    Primary,
    Secondary,
    Tertiary,
    Minor,

    /// <summary>Along the river, on both banks.</summary>
    Promenade,

    /// <summary>In parks.</summary>
    Path,
    Rail,
}

public static class StreetKinds
{
    /// <summary>In metres, from kerb to kerb.</summary>
    public static float Width(this StreetKind kind) => kind switch
    {
        StreetKind.Primary => 14,
        StreetKind.Secondary => 11,
        StreetKind.Tertiary => 9,
        StreetKind.Path => 2.6f,
        StreetKind.Rail => 5,
        _ => 7,
    };
}
