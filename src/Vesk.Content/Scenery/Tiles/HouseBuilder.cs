using System.Numerics;
using Kiln;

namespace Vesk.Content.Scenery;

/// <summary>Builds houses into one mesh. See "houses.glsl" for the meaning of the corners' numbers.</summary>
sealed class HouseBuilder
{
    /// <summary>Walls are higher than the house by this, so that a slab remains where it sinks.</summary>
    const float Slab = 1.4f;
    const float Bay = 3.4f;

    readonly MeshBuilder builder = new();

    public Mesh? Build() => builder.CornerCount > 0 ? builder.Build("Houses") : null;

    public void Add(DrawnHouse house)
    {
        if (house.IsLandmark)
        {
            new Landmarks(builder, house).Add();
            return;
        }
        var district = house.District;
        var wall = Pick(district.Walls, house.Luck(1));
        // Some high houses have bands of glass.
        var window = house.Height > 20 && house.Luck(2) < 0.33f ? 0.5f : district.Window;
        AddWalls(house, wall.WithAlpha(window));
        if (house.HasPitchedRoof) AddPitchedRoof(house, Pick(district.PitchedRoofs, house.Luck(3)).WithAlpha(0), wall.WithAlpha(0));
        else AddFlatRoof(house, Pick(district.FlatRoofs, house.Luck(3)));
    }

    void AddWalls(DrawnHouse house, Color color)
    {
        (builder.Color, builder.Extra) = (color, ExtraOf(house, house.Luck(4)));
        var from = house.Footprint[^1];
        foreach (var to in house.Footprint)
        {
            var length = Vector2.Distance(from, to);
            if (length > 0.01f)
            {
                var normal = new Vector3(to.Y - from.Y, 0, from.X - to.X) / length;
                var bays = MathF.Round(length / Bay) * Bay;
                var top = house.Height + Slab;
                var first = builder.Corner(new(from.X, 0, from.Y), normal, new(0, 0.01f));
                builder.Corner(new(from.X, top, from.Y), normal, new(0, top));
                builder.Corner(new(to.X, top, to.Y), normal, new(bays, top));
                builder.Corner(new(to.X, 0, to.Y), normal, new(bays, 0.01f));
                Quad(first);
            }
            from = to;
        }
    }

    void AddFlatRoof(DrawnHouse house, Color color)
    {
        var ring = house.Footprint;
        var top = house.Height + Slab;
        var isBox = ring.Length == 4;
        builder.Color = color.WithAlpha(isBox ? -house.Length / 2 : -1000);
        builder.Extra = ExtraOf(house, isBox ? house.Width / 2 : 1000);
        var first = builder.CornerCount;
        for (var i = 0; i < ring.Length; i++)
        {
            var uv = isBox ? new Vector2(i is 0 or 3 ? -house.Length : house.Length, i < 2 ? -house.Width : house.Width) / 2 : new(0.01f);
            builder.Corner(new(ring[i].X, top, ring[i].Y), Vector3.UnitY, uv);
        }
        foreach (var (a, b, c) in Triangles.Of(ring)) builder.Triangle(first + a, first + c, first + b);
    }

    /// <summary>Adds two slopes with the ridge along the house; on some houses the ends slant as well.</summary>
    void AddPitchedRoof(DrawnHouse house, Color roof, Color gable)
    {
        var ring = house.Footprint;
        var first = house.Length >= house.Width ? 0 : 1;
        Vector2 a = ring[first], b = ring[first + 1], c = ring[(first + 2) % 4], d = ring[(first + 3) % 4];
        var half = Vector2.Distance(b, c) / 2;
        var top = house.Height + Slab;
        var isHipped = house.Luck(5) < 0.5f;
        var inset = isHipped ? (b - a) / Vector2.Distance(a, b) * half * 0.8f : default;
        var ridge = top + half * 2 * house.District.RoofSteepness;
        var (west, east) = (To(Vector2.Lerp(a, d, 0.5f) + inset, ridge), To(Vector2.Lerp(b, c, 0.5f) - inset, ridge));
        builder.Extra = ExtraOf(house, 0);
        builder.Color = roof;
        Face(To(a, top), west, east, To(b, top));
        Face(To(c, top), east, west, To(d, top));
        if (!isHipped) builder.Color = gable;
        Face(To(b, top), east, To(c, top));
        Face(To(d, top), west, To(a, top));

        static Vector3 To(Vector2 point, float height) => new(point.X, height, point.Y);
    }

    void Face(params ReadOnlySpan<Vector3> corners)
    {
        var normal = Vector3.Normalize(Vector3.Cross(corners[1] - corners[0], corners[2] - corners[0]));
        var first = builder.CornerCount;
        foreach (var corner in corners) builder.Corner(corner, normal, new(0.01f));
        for (var i = 2; i < corners.Length; i++) builder.Triangle(first, first + i - 1, first + i);
    }

    void Quad(int first)
    {
        builder.Triangle(first, first + 1, first + 2);
        builder.Triangle(first, first + 2, first + 3);
    }

    static Vector4 ExtraOf(DrawnHouse house, float last) => new(house.Centre.X, house.Centre.Y, house.Height, last);

    public static Color Pick(Color[] colors, float luck) => colors[(int)(luck * colors.Length) % colors.Length];
}
