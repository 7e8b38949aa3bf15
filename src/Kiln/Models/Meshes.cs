/*
 * Builds each shape on its first use and then hands the same Mesh to every caller, so a change to
 * its arrays shows wherever it is drawn.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Simple shapes, one unit in size.</summary>
public static class Meshes
{
    static readonly Lazy<Mesh> quad = new(static () => Make("Quad", static builder => builder.Quad(new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0))));
    static readonly Lazy<Mesh> box = new(static () => Make("Box", static builder => builder.Box(default, Vector3.One)));
    /// <summary>
    /// 24 sides make 25 columns of 13 points, 325 corners in all.
    /// </summary>
    static readonly Lazy<Mesh> ball = new(static () => Make("Ball", static builder => builder.Ball(default, 0.5f, 24)));

    /// <summary>Upright and facing south, so it is visible when looking north.</summary>
    public static Mesh Quad => quad.Value;

    public static Mesh Box => box.Value;

    public static Mesh Ball => ball.Value;

    /// <summary>
    /// A new builder for each shape starts corner numbers at 0 and keeps the default white, so
    /// Build leaves Colors null.
    /// </summary>
    static Mesh Make(string name, Action<MeshBuilder> build)
    {
        var builder = new MeshBuilder();
        build(builder);
        return builder.Build(name);
    }
}
