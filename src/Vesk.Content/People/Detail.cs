namespace Vesk.Content.People;

/// <summary>How finely a footballer is made.</summary>
public enum Detail
{
    /// <summary>For who stands alone in front.</summary>
    Full,

    /// <summary>For duels and cut-scenes, where three move at once: a third of the triangles.</summary>
    Middle,

    /// <summary>For the map and the background of stadiums: a tenth of the triangles in a single mesh, without other faces and hands.</summary>
    Far
}
