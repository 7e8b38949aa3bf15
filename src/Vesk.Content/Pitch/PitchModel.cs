/*
 * Builds the pitch markings as one flat mesh around the origin, with the goal lines at +z and -z.
 * MakeLines turns the measures of StageLook into polylines; Arc breaks curves into points for
 * Lines, which puts four corners on each step. The two corners at an end of a step share one place
 * and differ only in their side: the shader pushes them apart, so without it the mesh has no
 * width. The mesh is made once, on first use, while Chalk makes a new material for the look it is
 * given.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content;

/// <summary>The lines of a pitch. They lie on the grass and below everything else, so they are drawn right after it.</summary>
static class PitchModel
{
    const int Round = 40;

    /// <summary>The line's width makes the spot larger than this radius.</summary>
    const float Spot = 0.03f;

    /// <summary>
    /// extra: the direction across the line, and which side a corner is on. Lines never get thinner than a
    /// pixel, only paler, however low the camera is.
    /// </summary>
    static readonly Shader chalk = new("Chalk", """
        uniform vec4 _Color;
        share float strength;
        #ifdef CORNERS
        void shape() {
            vec3 view = normalize(worldPosition - eye.xyz);
            float along = dot(view, vec3(extra.z, 0.0, -extra.x)), lying = clamp(abs(view.y) / sqrt(max(1.0 - along * along, 0.0001)), 0.01, 1.0);
            float w = max(pixelAt(worldPosition) / lying, 0.001), side = extra.w * (0.065 + w);
            worldPosition += extra.xyz * side;
            texCoord = vec2(side, w);
            strength = min(1.0, 0.17 / w + 0.4);
        }
        #else
        vec4 paint() { return vec4(_Color.rgb, strength * cover(abs(texCoord.x) - 0.065, texCoord.y)); }
        #endif
        """) { Queue = 1001, Blend = Blend.Alpha, WritesDepth = false, TestsDepth = false, Cull = Cull.Nothing };

    static readonly Lazy<Mesh> lines = new(MakeLines);

    public static (Mesh Mesh, Material Material) Chalk(StageLook look) => (lines.Value, new(chalk) { Color = look.Color("chalk") });

    static Mesh MakeLines()
    {
        var (builder, width, length) = (new MeshBuilder(), StageLook.Pitch("halfWidth"), StageLook.Pitch("halfLength"));
        Lines(new(-width, -length), new(-width, length), new(width, length), new(width, -length), new(-width, -length));
        Lines(new(-width, 0), new(width, 0));
        Arc(default, StageLook.Pitch("centreCircle"), 0, 360);
        Arc(default, Spot, 0, 360);
        foreach (var end in (ReadOnlySpan<int>)[1, -1])
        {
            foreach (var box in (ReadOnlySpan<string>)["penaltyBox", "goalBox"])
            {
                var (half, depth) = StageLook.Box(box);
                Lines(new(-half, end * length), new(-half, end * (length - depth)), new(half, end * (length - depth)), new(half, end * length));
            }
            var spot = new Vector2(0, end * (length - StageLook.Pitch("spot")));
            Arc(spot, Spot, 0, 360);
            var (radius, reach) = (StageLook.Pitch("arc"), StageLook.Box("penaltyBox").Depth - StageLook.Pitch("spot"));
            // The distance from the spot to the front of the penalty box is reach, so this is the
            // angle at which the circle crosses that front, and only the part outside the box is
            // drawn. With reach 5 and radius 10 it is 60 degrees, and the arc at +z runs from 120
            // to 240. A radius below reach would make Acos return NaN.
            var half2 = float.RadiansToDegrees(MathF.Acos(reach / radius));
            var middle = end > 0 ? 180 : 0;
            Arc(spot, radius, middle - half2, middle + half2);
            foreach (var side in (ReadOnlySpan<int>)[1, -1])
            {
                // Angles start at +z and grow towards +x. Each quarter has to lie inside the
                // pitch: at the corner (+x, +z), 180 to 270 turns from -z to -x.
                var from = (end, side) switch { (1, 1) => 180, (1, -1) => 90, (-1, -1) => 0, _ => 270 };
                Arc(new(side * width, end * length), StageLook.Pitch("corner"), from, from + 90);
            }
        }
        return builder.Build("Chalk");

        void Arc(Vector2 center, float radius, float from, float to)
        {
            // A full circle gets 40 steps and a quarter 10; short arcs get at least 6.
            var steps = Math.Max(6, (int)(Round * (to - from) / 360));
            Lines([.. Enumerable.Range(0, steps + 1).Select(i => float.DegreesToRadians(from + (to - from) * i / steps)).Select(turn => center + radius * new Vector2(MathF.Sin(turn), MathF.Cos(turn)))]);
        }

        void Lines(params Vector2[] points)
        {
            for (var i = 0; i + 1 < points.Length; i++)
            {
                // Lengthens both ends by half the line's width, so that steps meeting at an angle
                // leave no notch. Neighbouring points must differ, or Normalize gives NaN.
                var way = Vector2.Normalize(points[i + 1] - points[i]) * 0.065f;
                int a = Corner(points[i] - way, way, -1), b = Corner(points[i] - way, way, 1), c = Corner(points[i + 1] + way, way, 1), d = Corner(points[i + 1] + way, way, -1);
                builder.Triangle(a, b, c);
                builder.Triangle(a, c, d);
            }
        }

        int Corner(Vector2 place, Vector2 way, int side)
        {
            var across = Vector2.Normalize(new(way.Y, -way.X));
            builder.Extra = new(across.X, 0, across.Y, side);
            return builder.Corner(new(place.X, 0, place.Y), Vector3.UnitY);
        }
    }
}
