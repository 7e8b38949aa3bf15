using System.Numerics;
using Kiln;

namespace Vesk.Content;

/// <summary>Grass and chalk. They lie below everything, so they are drawn first, the grass a little deeper than shadows fall.</summary>
static class PitchModel
{
    const int Round = 40;

    /// <summary>The line round it makes it as large as it is.</summary>
    const float Spot = 0.03f;

    static readonly Shader grass = new("Grass", """
        uniform vec4 _Color, _Stripe, _Haze;
        share float haze;
        #ifdef CORNERS
        void shape() { haze = 0.5 * smoothstep(14.0, 60.0, distanceTo(worldPosition)); }
        #else
        vec4 paint() {
            float band = worldPosition.z / 5.334, w = fwidth(band);
            vec3 c = mix(_Color.rgb, _Stripe.rgb, cover(abs(fract(band) - 0.5) - 0.25, w));
            return vec4(mix(c, _Haze.rgb, haze), 1.0);
        }
        #endif
        """) { Queue = 1000 };

    /// <summary>extra: the way to the side of the line, and which side a corner lies on. Lines never get thinner than a pixel, only paler.</summary>
    static readonly Shader chalk = new("Chalk", """
        uniform vec4 _Color;
        share float strength;
        #ifdef CORNERS
        void shape() {
            float w = max(pixelAt(worldPosition), 0.001), side = extra.w * (0.065 + w);
            worldPosition += extra.xyz * side;
            texCoord = vec2(side, w);
            strength = min(1.0, 0.17 / w + 0.2);
        }
        #else
        vec4 paint() { return vec4(_Color.rgb, strength * cover(abs(texCoord.x) - 0.065, texCoord.y)); }
        #endif
        """) { Queue = 1001, Blend = Blend.Alpha, WritesDepth = false, TestsDepth = false, Cull = Cull.Nothing };

    static readonly Lazy<Mesh> ground = new(MakeGround);
    static readonly Lazy<Mesh> lines = new(MakeLines);

    /// <summary>The lines alone, for another ground.</summary>
    public static (Mesh Mesh, Material Material) Chalk(StageLook look) => (lines.Value, new(chalk) { Color = look.Color("chalk") });

    public static Actor Build(StageLook look)
    {
        var (green, pale) = (new Material(grass), Chalk(look).Material);
        var colors = look.Colors("pitch");
        green.Color = colors[0];
        green.Set("_Stripe", colors[1]);
        green.Set("_Haze", Color.Lerp(colors[1], look.Colors("sky")[^1], 0.25f));
        return new Actor("Ground").With(Part("Grass", ground.Value, green), Part("Chalk", lines.Value, pale));

        static Actor Part(string name, Mesh mesh, Material material)
        {
            var part = new Actor(name);
            part.Add(new MeshRenderer(mesh, material));
            return part;
        }
    }

    /// <summary>In squares, so that what is worked out for the corners only is right in between.</summary>
    static Mesh MakeGround()
    {
        const int squares = 12;
        const float size = 120f / squares;
        var builder = new MeshBuilder();
        for (var x = 0; x < squares; x++)
            for (var z = 0; z < squares; z++)
            {
                var corner = new Vector3(x * size - 60, -0.02f, z * size - 60);
                builder.Quad(corner, corner + new Vector3(0, 0, size), corner + new Vector3(size, 0, size), corner + new Vector3(size, 0, 0));
            }
        return builder.Build("Grass");
    }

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
            var half2 = float.RadiansToDegrees(MathF.Acos(reach / radius));
            var middle = end > 0 ? 180 : 0;
            Arc(spot, radius, middle - half2, middle + half2);
            foreach (var side in (ReadOnlySpan<int>)[1, -1])
            {
                var from = (end, side) switch { (1, 1) => 180, (1, -1) => 90, (-1, -1) => 0, _ => 270 };
                Arc(new(side * width, end * length), StageLook.Pitch("corner"), from, from + 90);
            }
        }
        return builder.Build("Chalk");

        void Arc(Vector2 center, float radius, float from, float to)
        {
            var steps = Math.Max(6, (int)(Round * (to - from) / 360));
            Lines([.. Enumerable.Range(0, steps + 1).Select(i => float.DegreesToRadians(from + (to - from) * i / steps)).Select(turn => center + radius * new Vector2(MathF.Sin(turn), MathF.Cos(turn)))]);
        }

        void Lines(params Vector2[] points)
        {
            for (var i = 0; i + 1 < points.Length; i++)
            {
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
