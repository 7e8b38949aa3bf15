using System.Numerics;
using Kiln;

namespace Vesk.Content;

/// <summary>Everything that goes around the pitch: boards, rows and roofs, as bands along a rounded rectangle.</summary>
static class StandModel
{
    /// <summary>Steps of each corner.</summary>
    const int Steps = 7;

    static readonly Lazy<Texture> writing = new(StandPictures.Boards);

    /// <summary>The writing on the boards.</summary>
    public static Texture Writing => writing.Value;

    static float Boards(string name) => StageLook.Boards(name);

    /// <summary>Adds a band from one ring around the pitch up to another. Text on it reads correctly from the pitch.</summary>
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

    /// <summary>A ring this far outside the lines, clockwise from above.</summary>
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
