/*
 * Renders a square block of neighbouring town tiles into one PNG, as a test that is skipped unless
 * an environment variable names a place. Draw parses the place, asks one plan for the tiles and
 * hands each to DrawTile with its pixel corner. DrawTile switches the canvas to tile units and
 * paints from the ground up: grounds, streets, houses, then the seam. Its local functions Fill and
 * Stroke share one paint, so each sets the style and colour it needs before drawing.
 */
using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Vesk.Town.Tests;

/// <summary>
/// Draws the plan of the town, to look at after a change: TOWN_PICTURE=50.94,6.96 dotnet test tests/Vesk.Town.Tests --filter TownPicture
/// writes artifacts/town/50.94,6.96.png, three tiles by three with the place on the one in the south-west.
/// </summary>
public class TownPicture
{
    const int Tiles = 3, TilePixels = 420;

    /// <summary>
    /// Looked up by indexer, so a ground of a kind without an entry here makes the drawing throw.
    /// </summary>
    static readonly Dictionary<GroundKind, string> colours = new()
    {
        [GroundKind.Residential] = "#E6EBD9",
        [GroundKind.Commercial] = "#EFE8DA",
        [GroundKind.School] = "#F6E8CF",
        [GroundKind.Square] = "#EFE8DA",
        [GroundKind.Park] = "#A5DD9B",
        [GroundKind.Wood] = "#82CB86",
        [GroundKind.Pitch] = "#7FD08A",
        [GroundKind.Stadium] = "#BFE8C5",
        [GroundKind.Lake] = "#79CDEA",
        [GroundKind.River] = "#79CDEA",
    };

    static readonly string? wanted = Environment.GetEnvironmentVariable("TOWN_PICTURE");

    sealed class OnDemandAttribute : FactAttribute
    {
        /// <summary>
        /// A null Skip lets the test run; any text skips it and is shown as the reason.
        /// </summary>
        public OnDemandAttribute() => Skip = wanted == null ? "Set TOWN_PICTURE to a place to get its picture." : null;
    }

    [OnDemand]
    public void Draw()
    {
        var name = wanted!;
        // The invariant culture keeps the point as decimal separator on every machine, since the
        // comma already parts latitude from longitude.
        var place = name.Split(',').Select(degrees => double.Parse(degrees, CultureInfo.InvariantCulture)).ToArray();
        var plan = new TownPlan();
        var corner = TileId.At(new(place[0], place[1]));
        var tiles = from east in Enumerable.Range(0, Tiles)
                    from north in Enumerable.Range(0, Tiles)
                    select (east, north, Tile: plan.Tile(corner.Neighbour(east, north)));

        using var surface = SKSurface.Create(new SKImageInfo(Tiles * TilePixels, Tiles * TilePixels));
        // Pixels count downwards but north is up, so the row is turned round: north 0 gets its
        // bottom edge at 3 * 420 = 1260, north 2 at 420.
        foreach (var (east, north, tile) in tiles) DrawTile(surface.Canvas, tile, east * TilePixels, (Tiles - north) * TilePixels);

        var folder = Path.Combine(AppContext.BaseDirectory, "../../../town");
        Directory.CreateDirectory(folder);
        // The name is used as it was given, and an earlier picture of the same place is
        // overwritten.
        using var file = File.Create(Path.Combine(folder, name + ".png"));
        surface.Snapshot().Encode(SKEncodedImageFormat.Png, 100).SaveTo(file);
    }

    static void DrawTile(SKCanvas canvas, TownTile tile, float left, float bottom)
    {
        canvas.Save();
        // Shapes may reach past the tile's border; without the clip they would paint over
        // neighbours already drawn.
        canvas.ClipRect(new(left, bottom - TilePixels, left + TilePixels, bottom));
        canvas.Translate(left, bottom);
        // The negative height flips the y axis, so tile coordinates grow northwards from the
        // south-west corner. Widths given to Stroke are in tile units too.
        canvas.Scale(TilePixels / tile.Size, -TilePixels / tile.Size);
        using var paint = new SKPaint { IsAntialias = true };
        Fill([[new(0, 0), new(tile.Size, 0), new(tile.Size, tile.Size), new(0, tile.Size)]], colours[GroundKind.Residential]);
        foreach (var ground in tile.Grounds) Fill(ground.Rings, colours[ground.Kind]);
        // All streets are first drawn 1.1 wider on each side in the edge colour, then all again at
        // their own width. Finishing one street at a time would leave edge lines across the
        // junctions.
        foreach (var border in new[] { 1.1f, 0 })
        {
            // Kinds with lower enum values come last and so lie on top.
            foreach (var street in tile.Streets.OrderByDescending(street => street.Kind)) Stroke(street, border);
        }
        foreach (var house in tile.Buildings) Fill([house.Footprint], Colour(house));
        // Marks only the south and east borders, as the other two are drawn by the neighbours
        // there. The leading 40 is the alpha, about a quarter opaque.
        Stroke(new(StreetKind.Path, [new(0, 0), new(tile.Size, 0), new(tile.Size, tile.Size)]), 0, "#40E02060");
        canvas.Restore();

        void Fill(Vector2[][] rings, string colour)
        {
            // With the even-odd rule a ring inside another cuts a hole, whichever way round its
            // points run.
            using var lines = new SKPathBuilder { FillType = SKPathFillType.EvenOdd };
            foreach (var ring in rings) lines.AddPoly(Array.ConvertAll(ring, point => new SKPoint(point.X, point.Y)), close: true);
            using var path = lines.Detach();
            paint.Style = SKPaintStyle.Fill;
            paint.Color = SKColor.Parse(colour);
            canvas.DrawPath(path, paint);
        }

        void Stroke(Street street, float border, string? colour = null)
        {
            using var lines = new SKPathBuilder();
            lines.AddPoly(Array.ConvertAll(street.Line, point => new SKPoint(point.X, point.Y)), close: false);
            using var path = lines.Detach();
            paint.Style = SKPaintStyle.Stroke;
            paint.StrokeWidth = street.Kind.Width() + 2 * border;
            // A round cap would reach half a width beyond the end of the line; bridges stop
            // exactly at theirs.
            paint.StrokeCap = street.IsBridge ? SKStrokeCap.Butt : SKStrokeCap.Round;
            paint.StrokeJoin = SKStrokeJoin.Round;
            paint.Color = SKColor.Parse(colour ?? (border > 0 ? "#BBC5AA" : street.Kind switch { StreetKind.Primary => "#FFF1CC", StreetKind.Rail => "#93A3A8", _ => "#FFFFFF" }));
            canvas.DrawPath(path, paint);
        }
    }

    static string Colour(Building house) => house.Use switch
    {
        BuildingUse.Unspecified => "#DFE3DB",
        BuildingUse.Lodging => "#8FD49A",
        _ => house.Height > 22 ? "#B8A898" : "#D9C7B8",
    };
}
