using System.Numerics;
using Kiln;

namespace Vesk.Content.Scenery;

/// <summary>The hexagon that a stadium stands on. All of them take a single draw call.</summary>
public static class Forecourt
{
    static readonly Material material = new(SceneryShaders.Forecourt);
    static readonly Lazy<Mesh> mesh = new(static () =>
    {
        const float reach = 42;
        var builder = new MeshBuilder();
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(-1, -1), (-1, 1), (1, 1), (1, -1)]) builder.Corner(new(x * reach, 0, y * reach), Vector3.UnitY, new(x * reach, y * reach));
        builder.Triangle(0, 1, 2);
        builder.Triangle(0, 2, 3);
        return builder.Build("Forecourt");
    });

    public static MeshRenderer Build(float radius) => new(mesh.Value, material) { Tint = TintOf(radius, 0, 0) };

    /// <summary>The tint that tells the shader how large a forecourt is, whether the user is near and whether they can go in, both 0 or 1.</summary>
    public static Color TintOf(float radius, float near, float open) => new(radius, near, open);
}
