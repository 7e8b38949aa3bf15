using System.Numerics;

namespace Vesk.Content.People;

/// <summary>Where a piece is cut open: hems, cuffs, hair lines. The edge is turned in.</summary>
sealed class Opening
{
    readonly Solid solid;
    readonly bool isPlane;
    readonly bool mirrored;
    readonly float beyond;

    public Opening(SolidReader read)
    {
        isPlane = !read.Has("t");
        solid = isPlane ? read.Plane() : read.Solid();
        mirrored = read.Flag("sym");
        beyond = read.Numbers("beyond") is [var x] ? x : 0;
        Thickness = read.Number("thick");
        Depth = read.Number("depth");
        IsClosed = read.Flag("closed");
    }

    /// <summary>How broad the edge looks.</summary>
    public float Thickness { get; }

    /// <summary>How far the cloth goes on behind it.</summary>
    public float Depth { get; }

    /// <summary>Whether the cloth narrows to a point behind it, so that nobody can look in between the cloth and a limb.</summary>
    public bool IsClosed { get; }

    /// <summary>Above 0 where the piece is cut away.</summary>
    public float Distance(Vector3 p)
    {
        if (isPlane)
        {
            var distance = solid.Distance(mirrored ? p with { X = MathF.Abs(p.X) } : p);
            return beyond > 0 ? MathF.Min(distance, MathF.Abs(p.X) - beyond) : distance;
        }
        var inside = -solid.Distance(p);
        return mirrored ? MathF.Max(inside, -solid.Distance(p with { X = -p.X })) : inside;
    }
}
