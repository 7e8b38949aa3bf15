namespace Vesk.Content.People;

/// <summary>How finely a footballer is made.</summary>
public enum Detail
{
    /// <summary>For a footballer alone in the foreground.</summary>
    Full,

    /// <summary>For duels and cut-scenes, where three move at once: a third of the triangles.</summary>
    Middle,

    /// <summary>For the map and the background of stadiums: a tenth of the triangles in a single mesh, without alternative faces and hands.</summary>
    Far
}
