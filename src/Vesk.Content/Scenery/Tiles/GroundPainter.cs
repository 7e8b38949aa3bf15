using System.Numerics;
using Kiln;
using Vesk.Town;

namespace Vesk.Content.Scenery;

/// <summary>The ground of a tile: one texture of distances and a coarse grid that carries what changes slowly.</summary>
static class GroundPainter
{
    const int Squares = 10;

    /// <summary>Metres beyond which a distance no longer counts.</summary>
    const float RoadReach = 5.2f, WaterReach = 10.4f, GreenReach = 5.2f;

    /// <summary>How far shadows fall for each metre of height, and at most.</summary>
    static readonly Vector2 shadowWay = new(0.64f, 0.48f);
    const float LongestShadow = 45;
    const int ShadowSteps = 10;

    public static void Draw(DistanceSheet sheet, TownTile tile)
    {
        foreach (var ground in tile.Grounds)
        {
            switch (ground.Kind)
            {
                case GroundKind.River or GroundKind.Lake: sheet.AddArea(sheet.Water, ground.Rings, WaterReach); break;
                case GroundKind.Park or GroundKind.Wood or GroundKind.Pitch or GroundKind.Stadium: sheet.AddArea(sheet.Green, ground.Rings, GreenReach); break;
                // Paved, like everything beside a road.
                case GroundKind.Square: sheet.AddArea(sheet.Roads, ground.Rings, RoadReach, least: 2.1f); break;
            }
        }
        foreach (var street in tile.Streets)
            if (street.Kind != StreetKind.Rail) sheet.AddLine(sheet.Roads, street.Line, street.Kind.Width() / 2, RoadReach);
    }

    public static void Shade(DistanceSheet sheet, IEnumerable<DrawnHouse> houses)
    {
        foreach (var house in houses)
        {
            var way = shadowWay * MathF.Min(house.Height, LongestShadow / 0.8f);
            var steps = Math.Clamp((int)(way.Length() / 2), 2, ShadowSteps);
            for (var i = steps; i >= 0; i--) sheet.Raise(sheet.Shade, house.Footprint, way * i / steps, 1 - 0.95f * i / steps);
        }
    }

    public static Texture Paint(DistanceSheet sheet)
    {
        const int size = DistanceSheet.Size;
        var pixels = new byte[size * size * 4];
        for (var y = 0; y < size; y++)
        {
            // The upper row first.
            var row = (size - 1 - y) * size;
            for (var x = 0; x < size; x++)
            {
                var (at, pixel) = (row + x, (y * size + x) * 4);
                pixels[pixel] = Byte(0.5f + sheet.Roads[at] / 10);
                pixels[pixel + 1] = Byte(0.5f + sheet.Water[at] / 20);
                pixels[pixel + 2] = Byte(0.5f + sheet.Green[at] / 10);
                pixels[pixel + 3] = Byte(MathF.Max(sheet.Trees[at], 0.47f * sheet.Shade[at]));
            }
        }
        return new(size, size, pixels);
    }

    public static Mesh Grid(DistanceSheet sheet, TownTile tile)
    {
        var builder = new MeshBuilder();
        var full = tile.Size * DistanceSheet.Size / (DistanceSheet.Size - 2 * DistanceSheet.Margin);
        var margin = (full - tile.Size) / 2;
        for (var y = 0; y <= Squares; y++)
            for (var x = 0; x <= Squares; x++)
            {
                var share = new Vector2(x, y) / Squares;
                var place = tile.Id.PlaceAt(share.X, share.Y);
                builder.Color = Districts.Of(TownPlan.NeighbourhoodAt(place)).Land;
                var point = share * tile.Size;
                builder.Corner(new(point.X, 0, point.Y), Vector3.UnitY, new((point.X + margin) / full, 1 - (point.Y + margin) / full));
            }
        for (var y = 0; y < Squares; y++)
            for (var x = 0; x < Squares; x++)
            {
                builder.Part = IsWet(x, y) ? 1 : 0;
                var corner = y * (Squares + 1) + x;
                builder.Triangle(corner, corner + Squares + 1, corner + Squares + 2);
                builder.Triangle(corner, corner + Squares + 2, corner + 1);
            }
        return builder.Build("Ground");

        bool IsWet(int x, int y)
        {
            const int steps = 6;
            for (var j = 0; j <= steps; j++)
                for (var i = 0; i <= steps; i++)
                    if (sheet.At(sheet.Water, new Vector2(x + (float)i / steps, y + (float)j / steps) * tile.Size / Squares) < 9) return true;
            return false;
        }
    }

    public static Material[] Materials(Texture texture, float tileSize)
    {
        var dry = new Material(SceneryShaders.Ground, "Ground") { Texture = texture };
        dry.Set("_Metres", tileSize * DistanceSheet.Size / (DistanceSheet.Size - 2 * DistanceSheet.Margin));
        // A whole number of bands per tile, so that they continue on the next one.
        dry.Set("_Bands", new Vector2(MathF.Round(tileSize * 0.0805f), MathF.Round(tileSize * 0.0216f)) / tileSize);
        var wet = dry.Copy();
        wet.Enable("WATER");
        return [dry, wet];
    }

    static byte Byte(float share) => (byte)(Math.Clamp(share, 0, 1) * 255 + 0.5f);
}
