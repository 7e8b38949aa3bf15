/*
 * Renders one still picture of the town around a fixed place, by day or night. Make creates the
 * surface and a picture object, whose Paint runs once. Ground and shadows are painted first in
 * town units under the view's ground matrix; after that is undone, houses, trees and stadiums are
 * projected point by point and painted from far to near. A haze over the upper part comes last.
 * HeightOf and Trees serve both the shadows and the standing things, so the two match.
 */
using System.Numerics;
using Kiln;
using SkiaSharp;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>A still view over a part of the town, as the map shows it.</summary>
sealed class TownPicture
{
    const int Width = 1080, Height = 1920;
    const float StadiumScale = 0.7f;
    const POWER_TYPE_FLAG allPowers = POWER_TYPE_FLAG.Red | POWER_TYPE_FLAG.Blue | POWER_TYPE_FLAG.Yellow;

    /// <summary>A place with a river, a park and stadiums.</summary>
    static readonly Place place = new(50.95500, 7.04318);

    readonly TownColors colors;
    readonly TownPiece town;
    readonly View view = new(Vector3.Zero, 345, 36, 0, 36, Height, new(Width / 2f, Height * 0.62f));
    readonly bool night;

    TownPicture(bool night)
    {
        this.night = night;
        colors = new(night);
        town = new(new(), place, -2);
    }

    public static SKImage Make(bool night)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        new TownPicture(night).Paint(surface.Canvas);
        return surface.Snapshot();
    }

    void Paint(SKCanvas canvas)
    {
        // Fog remains wherever the lawn doesn't reach, and the haze at the end blends the far edge
        // into it.
        canvas.Clear(colors["fog"].ToSk());
        canvas.Save();
        canvas.Concat(view.Ground);
        PaintGround(canvas);
        PaintShadows(canvas);
        // Standing things compute their own pixel positions, so the ground matrix must be gone by
        // then.
        canvas.Restore();
        PaintStanding(canvas);
        var fog = colors["fog"];
        canvas.Fill(new SKRect(0, 0, Width, Height * 0.3f), 0, Fill.Down(fog.WithAlpha(0.9f), fog.WithAlpha(0)));
    }

    void PaintGround(SKCanvas canvas)
    {
        canvas.Fill(new SKRect(-2000, -300, 2000, 2000), 0, colors["lawn"]);
        // Pavement along each street, so that every block keeps its gardens.
        foreach (var (street, line) in town.Streets) Stroke(canvas, line, street.Kind.Width() + 8, colors["land"]);
        // The order of the enum decides which ground covers which. Rivers and lakes have no case
        // here, as they follow below.
        foreach (var (kind, area) in town.Grounds.OrderBy(ground => ground.Kind))
        {
            switch (kind)
            {
                case GroundKind.Park or GroundKind.Wood or GroundKind.Stadium:
                    canvas.Fill(area, colors["park"]);
                    Stripes(canvas, area);
                    break;
                case GroundKind.Pitch:
                    canvas.Fill(area, colors["roofPitch"]);
                    Stroke(canvas, area, 0.5f, colors["chalk"]);
                    break;
                case GroundKind.Square:
                    canvas.Fill(area, colors["land"]);
                    break;
            }
        }
        // Three passes over all water: painted area by area, the shore of one would lie across the
        // water of its neighbour.
        foreach (var (_, area) in Water) Stroke(canvas, area, 6, colors["shore"]);
        foreach (var (_, area) in Water) canvas.Fill(area, colors["water"]);
        foreach (var (_, area) in Water)
        {
            canvas.Save();
            canvas.ClipPath(area, antialias: true);
            // The clip cuts off the outer half of the stroke, leaving a rim 1.7 wide inside the
            // water.
            Stroke(canvas, area, 3.4f, Color.Lerp(colors["water"], Color.White, night ? 0.12f : 0.4f));
            canvas.Restore();
        }
        // Kinds with lower enum values are painted last and so lie on top. All edges come before
        // all roads, which keeps junctions open instead of crossed by edge lines.
        var streets = town.Streets.OrderByDescending(street => street.Street.Kind).ToArray();
        foreach (var (street, line) in streets)
            if (street.Kind != StreetKind.Rail) Stroke(canvas, line, street.Kind.Width() + 2.2f, colors["roadEdge"]);
        foreach (var (street, line) in streets) Stroke(canvas, line, street.Kind == StreetKind.Rail ? 2.4f : street.Kind.Width(), colors[street.Kind == StreetKind.Rail ? "rail" : "road"]);
        foreach (var (plaza, at) in town.Plazas) Hexagon(canvas, at, at.Length() < 130);
    }

    IEnumerable<(GroundKind, SKPath)> Water => town.Grounds.Where(ground => ground.Kind is GroundKind.River or GroundKind.Lake);

    void Stripes(SKCanvas canvas, SKPath area)
    {
        canvas.Save();
        canvas.ClipPath(area, antialias: true);
        canvas.RotateDegrees(15);
        var reach = area.Bounds;
        var (low, high) = (-MathF.Abs(reach.Left) - MathF.Abs(reach.Bottom) - 20, MathF.Abs(reach.Right) + MathF.Abs(reach.Bottom) + 20);
        // Starts at a multiple of 12, so the stripes of neighbouring areas line up; 6 are painted
        // and 6 left free.
        for (var x = MathF.Floor(low / 12) * 12; x < high; x += 12) canvas.Fill(new SKRect(x, -2200, x + 6, 2200), 0, colors["parkStripe"]);
        canvas.Restore();
    }

    void Hexagon(SKCanvas canvas, Vector2 at, bool isNear)
    {
        using var shape = Strokes.Polygon(6, i => Strokes.On(new(at.X, at.Y), 33, i * 60 + 12));
        var color = isNear ? Palette.Turf500 : Color.White;
        canvas.Fill(shape, color.WithAlpha(isNear ? 0.42f : night ? 0.14f : 0.4f));
        Stroke(canvas, shape, 1.2f, isNear ? color : color.WithAlpha(0.8f));
    }

    /// <summary>All in one tone, also where they overlap.</summary>
    void PaintShadows(SKCanvas canvas)
    {
        using var layer = new SKPaint { Color = SKColors.White.WithAlpha((byte)(colors.ShadowAlpha * 255)) };
        // The shapes go into a layer at full strength, and Restore applies the shadow's alpha once
        // to the whole.
        canvas.SaveLayer(layer);
        using var paint = new SKPaint { IsAntialias = true, Color = colors["shadow"].ToSk() };
        foreach (var (house, footprint) in town.Houses)
        {
            // The direction has length 1, so a shadow is 0.8 times the height, up to 45. A height
            // of 20 gives a shift of 12.8 by 9.6.
            var way = new Vector2(0.8f, 0.6f) * MathF.Min(45, 0.8f * HeightOf(house, footprint));
            for (var i = 0; i < footprint.Length; i++)
            {
                var (a, b) = (footprint[i], footprint[(i + 1) % footprint.Length]);
                // Each edge sweeps a four-sided shape along the shift; together they form the
                // shadow without its outline being worked out.
                using var shade = Strokes.Polygon(new(a.X, a.Y), new(b.X, b.Y), new(b.X + way.X, b.Y + way.Y), new(a.X + way.X, a.Y + way.Y));
                canvas.DrawPath(shade, paint);
            }
        }
        foreach (var tree in Trees) canvas.DrawCircle(tree.X + 2.2f, tree.Y + 1.6f, 3.4f, paint);
        canvas.Restore();
    }

    /// <summary>Houses, trees and stadiums, the farthest first.</summary>
    void PaintStanding(SKCanvas canvas)
    {
        // Painting is only collected here, since houses, trees and stadiums must be sorted
        // together before any of them is painted.
        var things = new List<(float Depth, Action Paint)>();
        var houses = new TownHouses(colors, view, night);
        foreach (var (house, footprint) in town.Houses)
        {
            var middle = footprint.Aggregate(Vector2.Zero, (sum, point) => sum + point) / footprint.Length;
            // Leaves out houses whose middle is within 34 of a plaza, where they would stand in
            // the stadium and its hexagon of radius 33.
            var stands = town.Plazas.All(plaza => Vector2.Distance(plaza.Place, middle) > 34);
            if (stands && IsSeen(middle, 80)) things.Add((DepthOf(middle), () => houses.Paint(canvas, house, footprint, HeightOf(house, footprint))));
        }
        foreach (var tree in Trees)
            if (IsSeen(tree, 40)) things.Add((DepthOf(tree), () => PaintTree(canvas, tree)));
        foreach (var (plaza, at) in town.Plazas)
        {
            // Gives 1 to 7, so never an empty set of powers. The grade uses the seed divided by 7
            // and thus varies separately: seed 24 gives powers 4 and grade 8.
            var powers = (POWER_TYPE_FLAG)(plaza.Seed % 7 + 1);
            var stadium = StadiumModel.Build((int)(plaza.Seed / 7 % 5) + 5, powers == allPowers ? Color.Hex("7A3BF0") : Palette.Stadium(powers).Start);
            // Taking 20 off the depth paints the stadium after things slightly nearer than its
            // middle, so they don't cut into it.
            if (IsSeen(at, 120)) things.Add((DepthOf(at) - 20, () => PaintStadium(canvas, stadium, new(at.X, 0, at.Y))));
        }
        foreach (var (_, paint) in things.OrderByDescending(thing => thing.Depth)) paint();
    }

    void PaintStadium(SKCanvas canvas, Model stadium, Vector3 at)
    {
        var (middle, reach) = (view.Project(at), view.ScaleAt(at) * 40);
        stadium.Paint(canvas, view.Of(at, StadiumScale), SKRectI.Ceiling(Strokes.Around(middle, reach)));
    }

    float DepthOf(Vector2 point) => view.DepthOf(new(point.X, 0, point.Y));

    bool IsSeen(Vector2 point, float margin)
    {
        // Checked before projecting, because a point behind or very close to the viewer has no
        // useful place in the picture.
        if (DepthOf(point) is < 20 or > 1400) return false;
        var at = view.Project(new(point.X, 0, point.Y));
        // The point is on the ground, so there is more room below: a thing whose foot lies under
        // the lower edge can still rise into the picture.
        return at.X > -margin * 2 && at.X < Width + margin * 2 && at.Y > -margin && at.Y < Height + margin * 4;
    }

    /// <summary>The nearer to the middle, the lower, so that nothing hides what is close.</summary>
    static float HeightOf(Building house, Vector2[] footprint)
    {
        // 0 up to 40 from the origin, 1 from 260 on. At 150 it is 0.5, so a house of 12 becomes
        // 7.2 high.
        var share = Math.Clamp((footprint[0].Length() - 40) / 220, 0, 1);
        return 1.2f + house.Height * share;
    }

    /// <summary>
    /// Planted on first use and then kept, so that shadows and trees use the same places.
    /// </summary>
    List<Vector2> Trees => field ??= TownTrees.Plant(town);

    void PaintTree(SKCanvas canvas, Vector2 at)
    {
        // Seeded by the place, so a tree has the same size in each picture.
        var random = new Scatter((int)(at.X * 31 + at.Y * 17));
        var scale = view.ScaleAt(new(at.X, 0, at.Y));
        var size = (2.9f + 1.6f * random.Next()) * scale;
        var foot = view.Project(new(at.X, 2.6f, at.Y));
        var tones = colors.List("tree");
        foreach (var (x, y, r) in (ReadOnlySpan<(float, float, float)>)[(-0.42f, 0.1f, 0.6f), (0.42f, 0.1f, 0.6f), (0, -0.25f, 0.8f)]) canvas.FillCircle(new(foot.X + x * size, foot.Y + y * size), r * size, tones[1]);
        // The lighter set of circles is smaller and shifted, so the first tone stays visible as
        // the crown's shaded side.
        foreach (var (x, y, r) in (ReadOnlySpan<(float, float, float)>)[(-0.5f, 0.02f, 0.5f), (0.3f, 0.02f, 0.46f), (-0.1f, -0.33f, 0.68f)]) canvas.FillCircle(new(foot.X + x * size, foot.Y + y * size), r * size, tones[0]);
    }

    static void Stroke(SKCanvas canvas, SKPath path, float width, Color color)
    {
        using var paint = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = width, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, Color = color.ToSk() };
        canvas.DrawPath(path, paint);
    }
}
