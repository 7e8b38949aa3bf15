using System.Numerics;
using Kiln;
using Vesk.Town;

namespace Vesk.Content.Scenery;

/// <summary>
/// Buildings on the squares of a town that are recognised from afar: a church, a television tower or a stepped high-rise, a
/// lighthouse. They are part of the houses' mesh.
/// </summary>
sealed class Landmarks(MeshBuilder builder, DrawnHouse house)
{
    static readonly Color white = Color.Hex("F6F4EC"), coral = Color.Hex("E8806F"), steel = Color.Hex("B9CFE0"), lantern = Color.Hex("FFE59A"), glass = Color.Hex("9CC4DE");

    readonly Vector2 along = Vector2.Normalize(house.Footprint[1] - house.Footprint[0]);

    Color Wall => HouseBuilder.Pick(house.District.Walls, house.Luck(1));

    Color Roof => HouseBuilder.Pick(house.District.PitchedRoofs, house.Luck(3));

    public void Add()
    {
        // The minus tells the shader that it gets lower as a whole near the user.
        builder.Extra = new(house.Centre.X, house.Centre.Y, -1, house.Luck(4));
        switch (house.District.Neighbourhood)
        {
            case Neighbourhood.Harbour: AddLighthouse(); break;
            case Neighbourhood.Towers when house.IsTelevisionTower: AddTelevisionTower(); break;
            case Neighbourhood.Towers: AddHighRise(); break;
            default: AddChurch(); break;
        }
    }

    void AddChurch()
    {
        Turn(4, new(-9, 0), 1, (5, 0, Wall), (5, 25, Wall.WithAlpha(0.1f)), (5.8f, 25, Roof), (0, 46, Roof));
        Turn(4, new(7, 0), 1.6f, (7.5f, 0, Wall), (7.5f, 11, Wall.WithAlpha(0.17f)), (8.2f, 11, Roof), (0, 20, Roof));
    }

    void AddTelevisionTower() => Turn(12, default, 1,
        (9, 0, white), (9, 4, glass), (3.4f, 4, white), (2.2f, 66, white), (8, 71, steel), (8, 75, glass), (6.5f, 79, white), (1.3f, 81, white), (1, 92, white), (0.9f, 99, coral), (0.3f, 112, white));

    void AddHighRise() => Turn(4, default, 1,
        (12, 0, Wall), (12, 30, Wall.WithAlpha(0.4f)), (9, 30, white), (9, 52, Wall.WithAlpha(0.4f)), (6, 52, white), (6, 70, Wall.WithAlpha(0.4f)), (0.6f, 72, white), (0.3f, 88, coral));

    void AddLighthouse() => Turn(12, default, 1,
        (8, 0, white), (8, 2, steel), (4.6f, 2, white), (4.2f, 9, coral), (3.9f, 16, white), (3.6f, 23, coral), (3.3f, 30, white), (4.6f, 30, steel), (4.6f, 31.2f, steel), (2.4f, 31.2f, white), (2.4f, 35, lantern), (3, 35, coral), (0, 39, coral));

    /// <summary>Adds a body by turning this outline around its axis. Each piece has the colour of its end, with the alpha of walls.</summary>
    /// <param name="offset">Of its middle, along the street and away from it.</param>
    /// <param name="stretch">How much longer than wide it is.</param>
    void Turn(int sides, Vector2 offset, float stretch, params ReadOnlySpan<(float Radius, float Height, Color Color)> outline)
    {
        // For squares the radius is half a side.
        var reach = sides == 4 ? MathF.Sqrt(2) : 1;
        for (var piece = 1; piece < outline.Length; piece++)
        {
            var (low, high) = (outline[piece - 1], outline[piece]);
            builder.Color = high.Color.A == 1 ? high.Color.WithAlpha(0) : high.Color;
            for (var side = 0; side < sides; side++)
            {
                Vector3 a = On(side, low.Radius, low.Height), b = On(side, high.Radius, high.Height), c = On(side + 1, high.Radius, high.Height), d = On(side + 1, low.Radius, low.Height);
                var normal = Vector3.Normalize(Vector3.Cross(b - a, d - a));
                var width = Vector3.Distance(a, d);
                var first = builder.Corner(a, normal, new(0, low.Height + 0.01f));
                builder.Corner(b, normal, new(0, high.Height));
                builder.Corner(c, normal, new(width, high.Height));
                builder.Corner(d, normal, new(width, low.Height + 0.01f));
                builder.Triangle(first, first + 1, first + 2);
                builder.Triangle(first, first + 2, first + 3);
            }
        }

        Vector3 On(int side, float radius, float height)
        {
            var (sin, cos) = MathF.SinCos((side + 0.5f) * MathF.Tau / sides);
            var at = offset + new Vector2(cos * stretch, sin) * radius * reach;
            var point = house.Centre + along * at.X + new Vector2(-along.Y, along.X) * at.Y;
            return new(point.X, height, point.Y);
        }
    }
}
