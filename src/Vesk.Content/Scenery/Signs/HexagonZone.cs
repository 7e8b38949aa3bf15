using System.Numerics;
using Kiln;

namespace Vesk.Content.Scenery;

/// <summary>A glowing edge around a stadium's hexagon. Its radius is 1, so scale it; its tint is that of the stadium's powers.</summary>
static class HexagonZone
{
    /// <summary>How far it reaches, as a share of the hexagon.</summary>
    const float Reach = 1.3f;

    static readonly Material material = new(SceneryShaders.Aura);
    static readonly Lazy<Mesh> mesh = new(static () =>
    {
        var builder = new MeshBuilder();
        for (var i = 0; i <= 6; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / 6);
            // The radius reaches to the middle of a side.
            var corner = new Vector3(cos, 0, sin) / MathF.Cos(MathF.PI / 6);
            builder.Corner(corner, Vector3.UnitY, new(0, i / 6f));
            builder.Corner(corner * Reach, Vector3.UnitY, new(1, i / 6f));
            if (i == 0) continue;
            var last = i * 2;
            builder.Triangle(last - 2, last - 1, last + 1);
            builder.Triangle(last - 2, last + 1, last);
        }
        return builder.Build("Hexagon zone");
    });

    public static MeshRenderer Build() => new(mesh.Value, material);
}
