/*
 * Paints an animated stadium view from a few baked images. The constructor picks the palette for
 * the time of day and sets up four lazy images, which Prepare or the first Paint fills through
 * Bake. Paint then works from back to front: one sky across the whole width, clouds in each part,
 * crowd rows with the fixed ground image over them, and at last the single goal. The motion
 * depends only on the seconds passed in, so frames can be painted in any order.
 */
using System.Text.Json;
using Kiln;
using SkiaSharp;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>
/// The inside of a stadium, looking from the grass towards the goal: sky, stand, boards, pitch. It is 1080 x 1920
/// units and repeats on both sides as far as needed; only the goal is there once. Moving parts are painted in each
/// frame; what never changes is kept as pixels.
/// </summary>
sealed class StadiumScene
{
    public const int Width = 1080, Height = 1920;
    /// <summary>
    /// Bands from top to bottom, each ending where the next begins. The ground image starts at
    /// RoofTop, and the crowd shows through it between CrowdTop and CrowdBottom.
    /// </summary>
    const int RoofTop = 936, BoardTop = 972, CrowdTop = 1062, CrowdBottom = 1306, LowBoardTop = 1320, GrassTop = 1370;
    const int Rows = 17;

    readonly JsonElement colors;
    readonly TimeOfDay time;
    readonly Lazy<SKImage> crowd;
    readonly Lazy<SKImage> ground;
    readonly Lazy<SKImage> goal;
    readonly Lazy<SKImage> cloud;

    public StadiumScene(TimeOfDay time)
    {
        this.time = time;
        // The lowercase name of the enum member is the key, such as "evening"; GetProperty throws
        // if the palette lacks it.
        colors = GameData.Installed.Read<JsonElement>("world/palettes.json").GetProperty("inside").GetProperty(time.ToString().ToLowerInvariant());
        // The 40 spare units hold the people repeated at the right edge. PaintRows reads from 20
        // to 1101, one full Width plus the seam, and so stays clear of people cut off at the
        // image's own left edge.
        crowd = new(() => Bake(Width + 40, CrowdBottom - CrowdTop + 40, PaintCrowd));
        ground = new(() => Bake(Width, Height - RoofTop, canvas =>
        {
            canvas.Translate(0, -RoofTop);
            PaintFixed(canvas);
        }));
        goal = new(() => Bake((int)goalPlace.Width, (int)goalPlace.Height, canvas =>
        {
            canvas.Translate(-goalPlace.Left, -goalPlace.Top);
            PaintGoal(canvas);
        }));
        cloud = new(() => Bake(CloudWidth, CloudHeight, PaintCloud));
    }

    /// <summary>Makes what is kept as pixels.</summary>
    public void Prepare() => _ = (crowd.Value, ground.Value, goal.Value, cloud.Value);

    /// <param name="seconds">Clouds and crowd come back to where they were after <see cref="Round"/>.</param>
    /// <param name="beside">How many units are needed on each side.</param>
    public void Paint(SKCanvas canvas, float seconds, float beside = 0)
    {
        // Parts needed on each side: 0 beside gives only the middle one, 200 gives 1 and so three
        // parts, 1300 gives 2 and so five.
        var more = (int)MathF.Ceiling(beside / Width);
        canvas.Fill(new SKRect(-more * Width, 0, (more + 1) * Width, RoofTop + 4), 0, Fill.Across(90, Colors("sky"), [0, 0.55f, 1]));
        // Clouds drift over the seams. In every other part they are higher, so that the repetition doesn't show.
        for (var part = -more; part <= more; part++)
            At(part, () =>
            {
                // In C# -1 % 2 is -1, so the test against 0 also raises the odd parts on the left.
                if (part % 2 != 0) canvas.Translate(0, -90);
                PaintSky(canvas, seconds);
            });
        for (var part = -more; part <= more; part++)
            At(part, () =>
            {
                PaintRows(canvas, seconds);
                // This has to follow the rows: the boards hide heads that hop above CrowdTop, and
                // the strip below hides what hangs under CrowdBottom.
                canvas.DrawImage(ground.Value, SKRect.Create(0, RoofTop, Width + Seam, Height - RoofTop), new SKSamplingOptions(SKFilterMode.Linear));
            });
        canvas.DrawImage(goal.Value, goalPlace.Left, goalPlace.Top, new SKSamplingOptions(SKFilterMode.Linear));

        void At(int part, Action paint)
        {
            canvas.Save();
            canvas.Translate(part * Width, 0);
            paint();
            canvas.Restore();
        }
    }

    /// <summary>How much the parts overlap, so that no light shows between them.</summary>
    const int Seam = 1;

    public const float Round = 12;

    void PaintSky(SKCanvas canvas, float seconds)
    {
        if (time == TimeOfDay.Night)
        {
            // New dice with the same seed in each frame put the stars in the same places, so they
            // don't flicker.
            var stars = new SeededDice(5);
            for (var i = 0; i < 70; i++) canvas.FillCircle(new(stars.Next() * Width, stars.Next() * 760), 1.2f + 1.8f * stars.Next(), Kiln.Color.White.WithAlpha(0.25f + 0.4f * stars.Next()));
        }
        foreach (var (x, y, size, depth) in (ReadOnlySpan<(float, float, float, float)>)[(60, 700, 1, 1), (860, 500, 1.25f, 0.7f), (560, 250, 0.7f, 0.45f)])
        {
            // One full swing per Round, so the loop closes without a jump. x also serves as the
            // phase, which keeps the clouds out of step, and a smaller depth swings less.
            var drift = MathF.Sin(seconds / Round * MathF.Tau + x) * 26 * depth;
            canvas.DrawImage(cloud.Value, SKRect.Create(x + drift - CloudWidth / 2f * size, y - CloudFoot * size, CloudWidth * size, CloudHeight * size), new SKSamplingOptions(SKFilterMode.Linear));
        }
    }

    const int CloudWidth = 480, CloudHeight = 250, CloudFoot = 160;

    /// <summary>Round above, and fading out below.</summary>
    void PaintCloud(SKCanvas canvas)
    {
        var color = Color("cloud").WithAlpha(colors.GetProperty("cloudAlpha").GetSingle());
        using var puffs = new SKPathBuilder();
        // The circles join into one path and are filled once, so the see-through colour doesn't
        // get denser where they overlap. Moving or enlarging one must keep it within CloudWidth
        // and CloudHeight, or Bake cuts it off.
        foreach (var (x, y, r) in (ReadOnlySpan<(float, float, float)>)[(-150, -6, 66), (-50, -40, 106), (76, -24, 84), (170, -2, 52), (0, 14, 60), (-96, 18, 52), (120, 16, 52)])
            puffs.AddCircle(CloudWidth / 2f + x, CloudFoot + y, r, SKPathDirection.Clockwise);
        using var shape = puffs.Detach();
        canvas.Fill(shape, Fill.Across(90, [color, color, color.WithAlpha(0)], [0, 0.45f, 0.9f]), new SKRect(0, 0, CloudWidth, CloudHeight));
    }

    /// <summary>Each row hops to its own rhythm.</summary>
    void PaintRows(SKCanvas canvas, float seconds)
    {
        canvas.Fill(new SKRect(0, CrowdTop, Width + Seam, CrowdBottom), 0, Kiln.Color.Hex("0B4A3D"));
        var height = (CrowdBottom - CrowdTop) / (float)Rows;
        for (var row = 0; row < Rows; row++)
        {
            // The factors 18, 24 and 30 are whole hops per Round, so each row is back in place
            // when the loop restarts. The negative half of the wave is cut to 0, which lets a row
            // rest between hops of up to 4 units.
            var hop = MathF.Max(0, MathF.Sin((seconds / Round * (18 + row % 3 * 6) + row * 0.37f) * MathF.Tau)) * 4;
            // A row is about 14.4 high, but its shirts reach 8.9 + 11 = 19.9 below its top, so the
            // strip is taken 8 longer.
            var from = SKRect.Create(20, row * height, Width + Seam, height + 8);
            canvas.DrawImage(crowd.Value, from, SKRect.Create(0, CrowdTop + row * height - hop, Width + Seam, height + 8), new SKSamplingOptions(SKFilterMode.Linear));
        }
    }

    void PaintCrowd(SKCanvas canvas)
    {
        var people = GameData.Installed.Read<JsonElement>("world/palettes.json").GetProperty("crowd");
        Color[] List(string name) => [.. people.GetProperty(name).EnumerateArray().Select(color => Tokens.ToColor(color.GetString()!) * Color("crowdTint"))];
        var (skin, hair, cloth) = (List("skin"), List("hair"), List("cloth"));
        var height = (CrowdBottom - CrowdTop) / (float)Rows;
        // The fixed seed gives the same crowd each time. All people draw from one sequence, so
        // adding or reordering a draw changes everyone after it.
        var random = new SeededDice(11);
        for (var row = 0; row < Rows; row++)
            for (var x = row * 7.37f % 20; x < Width; x += 20)
            {
                if (random.Next() < 0.06f) continue;
                var y = row * height + height * 0.62f;
                var (shirt, face, top) = (cloth[(int)(random.Next() * cloth.Length)], skin[(int)(random.Next() * skin.Length)], hair[(int)(random.Next() * hair.Length)]);
                var waves = random.Next() < 0.1f;
                PaintPerson(canvas, x, y, shirt, face, top, waves);
                // A person cut off at one edge continues at the other.
                if (x < 40) PaintPerson(canvas, x + Width, y, shirt, face, top, waves);
            }
    }

    static void PaintPerson(SKCanvas canvas, float x, float y, Color shirt, Color face, Color hair, bool waves)
    {
        canvas.Fill(SKRect.Create(x - 8, y, 16, 11), 5, shirt);
        // The face is smaller and sits 1.4 lower than the hair, so a rim of hair stays visible on
        // top.
        canvas.FillCircle(new(x, y - 2), 5.2f, hair);
        canvas.FillCircle(new(x, y - 0.6f), 4, face);
        if (waves) canvas.Fill(SKRect.Create(x + 5, y - 9, 3.4f, 12), 1.6f, face);
    }

    /// <summary>Everything in front of the crowd but the goal, and the roof above it.</summary>
    void PaintFixed(SKCanvas canvas)
    {
        var tint = Color("tint");
        canvas.Fill(new SKRect(0, RoofTop, Width, BoardTop), 0, Kiln.Color.Hex("F7FAF8") * tint);
        // Only a see-through shade, darker at the top, goes over the crowd area; an opaque fill
        // would hide the rows painted beneath.
        canvas.Fill(new SKRect(0, CrowdTop, Width, CrowdBottom + 2), 0, Fill.Down(Palette.Ink950.WithAlpha(0.42f), Palette.Ink950.WithAlpha(0.04f)));
        PaintBoard(canvas, new(0, BoardTop, Width, CrowdTop), 64, Width / 2f);
        canvas.Fill(new SKRect(0, CrowdBottom, Width, LowBoardTop), 0, Kiln.Color.Hex("9AB4BC") * Color("shade"));
        PaintBoard(canvas, new(0, LowBoardTop, Width, GrassTop), 34, Width / 4f);
        PaintGrass(canvas);
        canvas.Fill(new SKRect(0, 1560, Width, Height), 0, Fill.Down(Palette.Ink950.WithAlpha(0), Palette.Ink950.WithAlpha(0.62f)));
    }

    static void PaintBoard(SKCanvas canvas, SKRect area, float size, float every)
    {
        canvas.Fill(area, 0, Tokens.Color("scene3d.stadium.board"));
        var text = Words.Get("Label_Game_Name", "English")!.ToUpperInvariant();
        var color = Tokens.Color("scene3d.stadium.boardText");
        // The step must divide Width for the lettering to run on across parts. With 540 the texts
        // start at -108, 432 and 972; the last is cut off at 1080 and goes on in the next part,
        // where the first starts at -108.
        for (var x = -every * 0.2f; x < Width; x += every)
        {
            Lettering.Paint(canvas, new(x, area.Top, x + every, area.Bottom), text, size * 1.15f, color, -1, leans: false);
            var mark = SKRect.Create(x + Lettering.Measure(text, size * 1.15f) + size * 0.5f, area.MidY - size * 0.42f, size * 0.42f, size * 0.84f);
            canvas.Save();
            // Skew works from y = 0, so the mark's middle is moved there first; otherwise the mark
            // would also slide sideways.
            canvas.Translate(0, mark.MidY);
            canvas.Skew(-0.4f, 0);
            canvas.Translate(0, -mark.MidY);
            canvas.Fill(mark, 0, color);
            canvas.Restore();
        }
    }

    /// <summary>Mown bands get wider towards us.</summary>
    void PaintGrass(SKCanvas canvas)
    {
        var grass = Colors("pitch");
        canvas.Fill(new SKRect(0, GrassTop, Width, Height), 0, grass[0]);
        var y = (float)GrassTop;
        for (var i = 0; y < Height; i++)
        {
            // Each band is 1.21 times as high as the one before: 9, 10.89, 13.18 and so on. Odd
            // bands are painted, even ones show the base colour.
            var height = 9 + (y - GrassTop) * 0.21f;
            if (i % 2 == 1) canvas.Fill(new SKRect(0, y, Width, y + height), 0, grass[1]);
            y += height;
        }
        var chalk = Color("chalk");
        canvas.Fill(new SKRect(0, GrassTop + 3, Width, GrassTop + 6), 0, chalk.WithAlpha(0.6f));
        canvas.Fill(new SKRect(0, 1447, Width, 1450.5f), 0, chalk.WithAlpha(0.75f));
        canvas.Fill(new SKRect(0, 1612, Width, 1618), 0, chalk.WithAlpha(0.9f));
    }

    /// <summary>
    /// The part of the scene kept as the goal image. PaintGoal uses scene coordinates, and what it
    /// paints outside this rectangle is lost.
    /// </summary>
    static readonly SKRect goalPlace = new(360, 1240, 720, 1640);

    /// <summary>Paints the goal, and the spot in the middle of the nearest line.</summary>
    void PaintGoal(SKCanvas canvas)
    {
        var chalk = Color("chalk");
        canvas.FillOval(new(420, 1600, 660, 1632), chalk.WithAlpha(0.5f));
        using var net = new SKPathBuilder();
        for (var x = 386f; x < 700; x += 11)
        {
            net.MoveTo(x, 1262);
            net.LineTo(x, GrassTop);
        }
        for (var y = 1266f; y < GrassTop; y += 11)
        {
            net.MoveTo(376, y);
            net.LineTo(704, y);
        }
        using var lines = net.Detach();
        canvas.Line(lines, 1.2f, chalk.WithAlpha(0.22f));
        using var posts = SKPath.ParseSvgPathData("M376 1372V1260H704V1372");
        canvas.Line(posts, 7, chalk);
    }

    /// <summary>
    /// What paint leaves untouched stays transparent, which the crowd, goal and cloud images need.
    /// The snapshot outlives the surface disposed here.
    /// </summary>
    static SKImage Bake(int width, int height, Action<SKCanvas> paint)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        paint(surface.Canvas);
        return surface.Snapshot();
    }

    /// <summary>
    /// This method hides the type of the same name in expressions, so static members of the type
    /// are written with Kiln in front.
    /// </summary>
    Color Color(string name) => Tokens.ToColor(colors.GetProperty(name).GetString()!);

    Color[] Colors(string name) => [.. colors.GetProperty(name).EnumerateArray().Select(color => Tokens.ToColor(color.GetString()!))];
}
