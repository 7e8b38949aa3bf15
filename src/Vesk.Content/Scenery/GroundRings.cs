using System.Numerics;
using Kiln;

namespace Vesk.Content.Scenery;

/// <summary>Flat signs around things on the ground. Their radius is one metre, so scale them; their tint is their colour.</summary>
public static class GroundRings
{
    /// <summary>Scale arrows by it.</summary>
    public const float ArrowLength = 7;

    const int Sides = 96;

    static readonly Lazy<Mesh> ring = new(static () => Ring(0.84f, 1.06f));
    static readonly Lazy<Mesh> arrow = new(MakeArrow);
    static readonly Lazy<Mesh> disc = new(static () => Quad(1.3f));
    static readonly Material radar = new(SceneryShaders.Radar), foot = new(SceneryShaders.Disc), zone = new(SceneryShaders.Zone);

    public static MeshRenderer Radar(Color color) => new(ring.Value, radar) { Tint = color };

    /// <summary>Lies beside the radar's ring and points to the north; <see cref="ArrowLength"/> metres long.</summary>
    public static MeshRenderer Arrow(Color color) => new(arrow.Value, radar) { Tint = color };

    /// <summary>For a figure to stand on.</summary>
    public static MeshRenderer Disc(Color color) => new(disc.Value, foot) { Tint = color };

    /// <summary>Marks a piece of ground. In its default colour it means that nobody may build there.</summary>
    public static MeshRenderer Zone(Color? color = null) => new(disc.Value, zone) { Tint = color ?? Palette.Flare500 };

    /// <summary>Draws a figure after its disc, which would cover the feet otherwise.</summary>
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

    /// <summary>The ring's shader takes it for a piece of its edge, two metres wide: uv.x is 1 in the middle, a metre more at the rim.</summary>
    static Mesh MakeArrow()
    {
        var builder = new MeshBuilder();
        var middle = builder.Corner(new(0, 0, 0.1f), Vector3.UnitY, new(1, 0));
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0, 0.9f), (0.8f, -0.5f), (0, -0.2f), (-0.8f, -0.5f)])
            builder.Corner(new(x, 0, z), Vector3.UnitY, new(1 + 1 / ArrowLength, 0));
        for (var i = 0; i < 4; i++) builder.Triangle(middle, middle + 1 + i, middle + 1 + (i + 1) % 4);
        return builder.Build("Arrow");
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
