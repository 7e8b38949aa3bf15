/*
 * Draws a fading band behind a moving point. Follow is called with each new place, keeps the
 * recent ones in a list and rewrites one mesh of fixed size from them; the shader then spreads
 * each pair of corners sideways, facing the eye. Time must not run backwards between calls unless
 * Clear comes first, or old joints would stay and grow wider than the band should be.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content;

/// <summary>A pale band that a fast ball leaves in the air: as wide as the ball in front, pointed and clear at its end.</summary>
public sealed class BallRibbon : Component
{
    const int Joints = 16;
    const float Width = 0.22f, Lasts = 0.22f;

    static readonly Shader air = new("Ribbon", """
        uniform vec4 _Color;
        #ifdef CORNERS
        // extra: the way it runs, and how far a corner lies beside it.
        void shape() {
            vec3 across = cross(extra.xyz, towardsEye(worldPosition));
            worldPosition += across / max(length(across), 0.0001) * extra.w;
            tint = vec4(_Color.rgb, _Color.a * uv.x);
        }
        #else
        vec4 paint() { return tint; }
        #endif
        """) { Blend = Blend.Alpha, Cull = Cull.Nothing };

    readonly List<(Vector3 Place, float Time)> way = [];
    /// <summary>
    /// Corners 2i and 2i + 1 are the two sides of joint i, and two triangles join each joint to the
    /// next. Only positions, uvs and extras change later.
    /// </summary>
    readonly Mesh mesh = new()
    {
        Name = "Ribbon",
        Positions = new Vector3[Joints * 2],
        Normals = [.. Enumerable.Repeat(Vector3.UnitY, Joints * 2)],
        Uvs = new Vector2[Joints * 2],
        Extras = new Vector4[Joints * 2],
        Parts = [[.. Enumerable.Range(0, Joints - 1).SelectMany(i => (int[])[i * 2, i * 2 + 1, i * 2 + 3, i * 2, i * 2 + 3, i * 2 + 2])]],
        // It is small and goes where the ball goes: always drawn.
        Bounds = new(new(-100), new(100))
    };

    readonly MeshRenderer shown;

    BallRibbon() => shown = new(mesh, new Material(air) { Color = Palette.Chalk0.WithAlpha(0.7f) }) { Enabled = false };

    /// <summary>
    /// The constructor only makes the renderer; here it joins the ribbon's actor.
    /// </summary>
    public static BallRibbon Build()
    {
        var ribbon = new Actor("Ribbon").Add(new BallRibbon());
        ribbon.Actor.Add(ribbon.shown);
        return ribbon;
    }

    public void Clear()
    {
        way.Clear();
        if (shown.IsAlive()) shown.Enabled = false;
    }

    /// <param name="time">Of the scene, so that it lasts longer in slow motion.</param>
    public void Follow(Vector3 place, float time)
    {
        way.RemoveAll(joint => joint.Time < time - Lasts);
        way.Add((place, time));
        // One joint is added per call, so removing one is enough to stay within the mesh. Above
        // some 73 calls a second this limit, not the age, sets the length.
        if (way.Count > Joints) way.RemoveAt(0);
        // A single joint has no direction to run in.
        if (way.Count < 2) return;
        for (var i = 0; i < Joints; i++)
        {
            // With fewer joints than the mesh has, the rest repeat the newest one and collapse to
            // nothing.
            var at = Math.Min(i, way.Count - 1);
            var (before, after) = (way[Math.Max(0, at - 1)].Place, way[Math.Min(way.Count - 1, at + 1)].Place);
            // 1 for the newest joint, 0 for one about to go. At 0.11 s it is 0.5: half as opaque,
            // and 0.055 to each side.
            var fresh = 1 - (time - way[at].Time) / Lasts;
            for (var side = 0; side < 2; side++)
            {
                mesh.Positions[i * 2 + side] = way[at].Place;
                mesh.Uvs![i * 2 + side] = new(fresh, 0);
                // The direction runs from the joint before to the one after, which smooths bends.
                // If both are the same place it is zero, which the shader guards against.
                mesh.Extras![i * 2 + side] = new(after - before, (side - 0.5f) * Width * fresh);
            }
        }
        mesh.MarkChanged();
        shown.Enabled = true;
    }
}
