using System.Numerics;
using Kiln;

namespace Vesk.Content;

/// <summary>A small arrow that points down at somebody's head.</summary>
public static class CursorModel
{
    static readonly Lazy<Mesh> arrow = new(() =>
    {
        var builder = new MeshBuilder();
        builder.Cylinder(default, 0, 0.058f, 0.08f, 4);
        return builder.Build("Cursor");
    });

    public static Actor Build()
    {
        var actor = new Actor("Cursor");
        var material = new Material(Shaders.Unlit, "Cursor") { Color = Palette.Turf300, MorePasses = [Shaders.Outline] };
        material.Set("_OutlineWidth", 0.009f);
        actor.Add(new MeshRenderer(arrow.Value, material));
        return actor;
    }

    /// <summary>Its place over a head, moving gently up and down. It stays close, as the skills of a duel are shown just above.</summary>
    public static Vector3 Above(Vector3 head, double time) => head + new Vector3(0, 0.35f + 0.012f * (float)Math.Sin(time * 4), 0);
}
