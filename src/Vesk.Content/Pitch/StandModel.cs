using System.Collections.Concurrent;
using System.Numerics;
using Kiln;

namespace Vesk.Content;

/// <summary>Boards and stands round the pitch, as bands along a rounded rectangle.</summary>
static class StandModel
{
    const float Seat = 0.62f;
    const float RowDepth = 0.8f;

    /// <summary>Steps of each corner.</summary>
    const int Steps = 7;

    static readonly (int Rows, float Rise)[] tiers = [(14, 0.46f), (10, 0.59f)];

    /// <summary>Each row hops in its own time (extra.x).</summary>
    static readonly Shader crowd = new("Crowd", """
        uniform sampler2D _MainTex;
        uniform vec4 _Haze;
        share float haze;
        #ifdef CORNERS
        void shape() {
            texCoord.y += 0.011 * max(0.0, sin(seconds * (6.0 + 2.0 * fract(extra.x * 0.37)) + 6.28 * fract(extra.x * 0.61)));
            haze = 0.35 * smoothstep(20.0, 90.0, distanceTo(worldPosition));
        }
        #else
        vec4 paint() { return vec4(mix(textureGrad(_MainTex, texCoord, dFdx(texCoord) * 1.3, dFdy(texCoord) * 1.3).rgb, _Haze.rgb, haze), 1.0); }
        #endif
        """) { Cull = Cull.Nothing };

    static readonly Lazy<Mesh> people = new(MakePeople);
    static readonly Lazy<Mesh> walls = new(MakeWalls);
    static readonly Lazy<Mesh> boards = new(() => Build("Boards", builder => Band(builder, Boards("atLine"), 0, Boards("atLine") + 0.12f, Boards("height"), Boards("textRepeat"), 0, 1)));
    static readonly Lazy<Texture> writing = new(StandPictures.Boards);
    static readonly ConcurrentDictionary<Daytime, Lazy<Texture>> crowds = new();

    public static void Prepare(StageLook look) => _ = (CrowdOf(look), writing.Value, people.Value, walls.Value, boards.Value);

    public static Texture Writing => writing.Value;

    public static (Actor Building, Actor Audience) Build(StageLook look)
    {
        var tint = look.Color("tint");
        var seats = new Material(crowd) { Texture = CrowdOf(look) };
        seats.Set("_Haze", Color.Lerp(StageLook.CrowdGround * look.Color("crowdTint"), look.Colors("sky")[^1], 0.3f));
        var building = new Actor("Building").With(
            Part("Boards", boards.Value, new Material(Shaders.Unlit) { Texture = Writing, Color = tint, Cull = Cull.Nothing }),
            Part("Walls", walls.Value, Plain(Tokens.Color("scene3d.stadium.board")), Plain(look.Wall), Plain(look.Edge)));
        return (building, Part("Audience", people.Value, seats));

        Material Plain(Color color) => new(Shaders.Unlit) { Color = color * tint, Cull = Cull.Nothing };

        static Actor Part(string name, Mesh mesh, params Material[] materials)
        {
            var part = new Actor(name);
            part.Add(new MeshRenderer(mesh, materials));
            return part;
        }
    }

    static Texture CrowdOf(StageLook look) => crowds.GetOrAdd(look.Time, _ => new(() => StandPictures.Crowd(look))).Value;

    static float Boards(string name) => StageLook.Boards(name);

    static Mesh MakePeople() => Build("People", builder =>
    {
        var number = 0;
        foreach (var (out_, low, rise) in AllRows())
        {
            var v = (float)(number % StandPictures.Rows) / StandPictures.Rows;
            builder.Extra = new(number, 0, 0, 0);
            Band(builder, out_, low, out_ + RowDepth, low + rise, Seat * StandPictures.Seats, v, v + 0.97f / StandPictures.Rows, number * 7.37f / StandPictures.Seats);
            number++;
        }
    });

    /// <summary>The foot, then edges and wall between the tiers, then a band of light colour at both edges.</summary>
    static Mesh MakeWalls() => Build("Walls", builder =>
    {
        var (first, second) = (AllRows().First(), AllRows().ElementAt(tiers[0].Rows));
        var (last, end) = (AllRows().ElementAt(tiers[0].Rows - 1), AllRows().Last());
        Band(builder, Boards("atLine") + 0.12f, Boards("height"), first.Out, first.Low, 1, 0, 1);
        builder.Part = 1;
        Band(builder, second.Out - 0.04f, last.Low + last.Rise + 0.5f, second.Out, second.Low, 1, 0, 1);
        builder.Part = 2;
        Band(builder, second.Out - 0.05f, last.Low + last.Rise, second.Out - 0.05f, last.Low + last.Rise + 0.5f, 1, 0, 1);
        Band(builder, end.Out + RowDepth, end.Low + end.Rise, end.Out + RowDepth, end.Low + end.Rise + 0.7f, 1, 0, 1);
    });

    static IEnumerable<(float Out, float Low, float Rise)> AllRows()
    {
        var (out_, low) = (Boards("atLine") + 1.4f, 1f);
        foreach (var (rows, rise) in tiers)
        {
            for (var row = 0; row < rows; row++)
            {
                yield return (out_, low, rise);
                (out_, low) = (out_ + RowDepth, low + rise);
            }
            low += 1.7f;
        }
    }

    static Mesh Build(string name, Action<MeshBuilder> build)
    {
        var builder = new MeshBuilder();
        build(builder);
        return builder.Build(name);
    }

    /// <summary>From one ring round the pitch up to another one. Text on it runs as somebody on the pitch reads it.</summary>
    /// <param name="every">Metres after which its picture repeats.</param>
    public static void Band(MeshBuilder builder, float fromOut, float fromY, float toOut, float toY, float every, float top, float bottom, float shift = 0)
    {
        var (low, high) = (Ring(fromOut), Ring(toOut));
        var way = 0f;
        var before = -1;
        for (var i = 0; i <= low.Length; i++)
        {
            var (a, b) = (low[i % low.Length], high[i % high.Length]);
            if (i > 0) way += Vector2.Distance(a, low[i - 1]);
            var u = way / every + shift;
            var normal = Vector3.Normalize(new Vector3(-a.X, 0, -a.Y));
            var corner = builder.Corner(new(a.X, fromY, a.Y), normal, new(u, bottom));
            builder.Corner(new(b.X, toY, b.Y), normal, new(u, top));
            if (before >= 0)
            {
                builder.Triangle(before, before + 1, corner + 1);
                builder.Triangle(before, corner + 1, corner);
            }
            before = corner;
        }
    }

    /// <summary>Clockwise from above, so many metres outside the lines.</summary>
    static Vector2[] Ring(float out_)
    {
        var (atLine, radius) = (Boards("atLine"), Boards("cornerRadius"));
        var middle = new Vector2(StageLook.Pitch("halfWidth") + atLine - radius, StageLook.Pitch("halfLength") + atLine - radius);
        radius += out_ - atLine;
        var points = new List<Vector2>();
        foreach (var (x, z, from) in (ReadOnlySpan<(int, int, int)>)[(1, 1, 0), (1, -1, 90), (-1, -1, 180), (-1, 1, 270)])
            for (var i = 0; i <= Steps; i++)
            {
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(from + 90f * i / Steps));
                points.Add(new(x * middle.X + radius * sin, z * middle.Y + radius * cos));
            }
        return [.. points];
    }
}
