using System.Numerics;
using Kiln;

namespace Vesk.Content.Scenery;

/// <summary>
/// Builds the stadium of a grade from few triangles. From afar only the silhouette counts, so finer details are left out. See
/// "stadium.glsl" for the meaning of the corners' numbers.
/// </summary>
sealed partial class StadiumBuilder(StadiumSize size, bool isFar)
{
    static readonly Color white = Color.Hex("F7FAF8"), grey = Color.Hex("DCE4E6"), grass = Color.Hex("9FDBA0"), gold = Color.Hex("FFC93C"), lamp = Color.Hex("FFFDF0");

    /// <summary>Stands for the colour of the stadium's powers.</summary>
    static readonly Color power = Color.White;

    readonly MeshBuilder builder = new();

    /// <summary>How many steps of the outline one step of the mesh covers.</summary>
    int Stride => isFar ? 4 : 2;

    public Mesh Build()
    {
        AddPitch();
        if (size.Stands > 0) AddStands();
        else AddBowl();
        AddMasts();
        if (size.Towers) AddTowers();
        if (size.Fins && !isFar) AddFins();
        if (size.Arches) AddArches();
        if (size.Crown) AddCrown();
        return builder.Build($"Stadium {size.Grade}");
    }

    void AddPitch()
    {
        var half = size.Stands > 0 ? new Vector2(15.5f, 10.2f) : new(13, 8.6f);
        Paint(grass, shine: 0.6f);
        Flat(half + new Vector2(size.Stands > 0 ? 1 : 3), 0.2f, StadiumSkin.Plain, default);
        Paint(grass, shine: 0.85f);
        Flat(half, 0.35f, StadiumSkin.Pitch.Corner, StadiumSkin.Pitch.Size);
    }

    void Flat(Vector2 half, float height, Vector2 uv, Vector2 uvSize)
    {
        var first = builder.CornerCount;
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(0, 0), (0, 1), (1, 1), (1, 0)])
            builder.Corner(new((x * 2 - 1) * half.X, height, (y * 2 - 1) * half.Y), Vector3.UnitY, uv + new Vector2(x, 1 - y) * uvSize);
        Close(first);
    }

    /// <summary>Chooses what the next corners look like.</summary>
    /// <param name="color">White with an alpha of 1 stands for the colour of the powers.</param>
    /// <param name="shine">How far it shines by itself, whatever the light and the time of day.</param>
    void Paint(Color color, float shine = 0, bool isBand = false) => (builder.Color, builder.Extra) = (color == power ? color : color.WithAlpha(0), new(shine, isBand ? 1 : 0, 0, 0));

    /// <summary>Fills the four corners that were just added, clockwise.</summary>
    void Close(int first)
    {
        builder.Triangle(first, first + 1, first + 2);
        builder.Triangle(first, first + 2, first + 3);
    }

    /// <summary>Adds a plain face that looks in the given direction.</summary>
    void Face(Vector3 outwards, params ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.Normalize(Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]));
        var isTurned = Vector3.Dot(normal, outwards) < 0;
        if (isTurned) normal = -normal;
        var first = builder.CornerCount;
        foreach (var corner in corners) builder.Corner(corner, normal, StadiumSkin.Plain);
        for (var i = 2; i < corners.Length; i++) builder.Triangle(first, first + (isTurned ? i : i - 1), first + (isTurned ? i - 1 : i));
    }

    /// <summary>A face seen from both sides.</summary>
    void Board(params ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]);
        Face(normal, corners);
        Face(-normal, corners);
    }

    /// <summary>Adds a round tower without lids, which may get narrower towards the top.</summary>
    void Round(Vector3 foot, float lower, float upper, float height, int sides)
    {
        for (var i = 0; i < sides; i++)
        {
            var (a, b) = (On(i), On(i + 1));
            var top = foot + Vector3.UnitY * height;
            if (upper > 0) Face(a + b, foot + a * lower, top + a * upper, top + b * upper, foot + b * lower);
            else Face(a + b + Vector3.UnitY * 0.01f, foot + a * lower, top, foot + b * lower);
        }

        Vector3 On(int side)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
            return new(cos, 0, sin);
        }
    }
}
