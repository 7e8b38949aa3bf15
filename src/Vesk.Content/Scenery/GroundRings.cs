using System.Numerics;
using Kiln;

namespace Vesk.Content.Scenery;

/// <summary>Flat signs around what stands on the ground: one metre in radius, so scale them; their tint is their colour.</summary>
public static class GroundRings
{
    const int Sides = 96;

    static readonly Lazy<Mesh> ring = new(static () => Ring(0.84f, 1.06f));
    static readonly Lazy<Mesh> disc = new(static () => Quad(1.3f));
    static readonly Material radar = new(SceneryShaders.Radar), foot = new(SceneryShaders.Disc), zone = new(SceneryShaders.Zone);

    public static MeshRenderer Radar(Color color) => new(ring.Value, radar) { Tint = color };

    /// <summary>For a figure to stand on.</summary>
    public static MeshRenderer Disc(Color color) => new(disc.Value, foot) { Tint = color };

    /// <summary>Where nobody may build.</summary>
    public static MeshRenderer Zone() => new(disc.Value, zone);

    /// <summary>Lets a figure stand on its disc, which would cover the feet otherwise.</summary>
    public static void PutBelow(Actor figure)
    {
        foreach (var renderer in figure.AllInChildren<Renderer>(alsoInactive: true))
            foreach (var material in renderer.Materials) material?.Queue = SceneryShaders.Disc.Queue + 5;
    }

    static Mesh Ring(float inner, float outer)
    {
        var builder = new MeshBuilder();
        for (var i = 0; i <= Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Sides);
            foreach (var radius in (ReadOnlySpan<float>)[inner, outer])
                builder.Corner(new(sin * radius, 0, cos * radius), Vector3.UnitY, new(radius, (float)i / Sides));
            if (i == 0) continue;
            var last = i * 2;
            builder.Triangle(last - 2, last - 1, last + 1);
            builder.Triangle(last - 2, last + 1, last);
        }
        return builder.Build("Ring");
    }

    static Mesh Quad(float reach)
    {
        var builder = new MeshBuilder();
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(-1, -1), (-1, 1), (1, 1), (1, -1)])
            builder.Corner(new(x * reach, 0, y * reach), Vector3.UnitY, new(x * reach, y * reach));
        builder.Triangle(0, 1, 2);
        builder.Triangle(0, 2, 3);
        return builder.Build("Disc");
    }
}
