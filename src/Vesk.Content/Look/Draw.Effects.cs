using Kiln;
using SkiaSharp;

namespace Vesk.Content;

public static partial class Draw
{
    const int Rays = 22;

    /// <summary>White rays from the middle to beyond the corners, turning slowly. Lies over a page in turf or ink.</summary>
    /// <param name="x">The middle, a share of the width; likewise <paramref name="y"/>.</param>
    public static Picture Burst(float seconds, float x = 0.5f, float y = 0.5f) => Make(1080, 1080, 0, (canvas, area) =>
    {
        var middle = new SKPoint(area.Left + x * area.Width, area.Top + y * area.Height);
        var reach = 0f;
        foreach (var corner in (ReadOnlySpan<SKPoint>)[new(area.Left, area.Top), new(area.Right, area.Top), new(area.Left, area.Bottom), new(area.Right, area.Bottom)])
            reach = MathF.Max(reach, SKPoint.Distance(middle, corner));
        var half = rays.Value.Width / 2f;
        var place = SKMatrix.CreateTranslation(middle.X, middle.Y)
            .PreConcat(SKMatrix.CreateRotationDegrees(seconds * Tokens.Number("motion.rays.degreesPerSecond") % 360))
            .PreConcat(SKMatrix.CreateScale(reach / half, reach / half))
            .PreConcat(SKMatrix.CreateTranslation(-half, -half));
        // A turned image that is clipped shows some rays twice on graphics cards; a turned shader doesn't.
        using var shader = rays.Value.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), place);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(area, paint);
    });

    /// <summary>Turning pixels is quicker than painting rays in every frame.</summary>
    static readonly Lazy<SKImage> rays = new(() =>
    {
        const int size = 1024;
        using var surface = SKSurface.Create(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        var (middle, reach) = (new SKPoint(size / 2f, size / 2f), size / 2f);
        for (var i = 0; i < 2; i++)
        {
            using var shape = RaysFrom(middle, reach, i);
            var white = Color.White.WithAlpha(i == 0 ? 0.16f : 0.05f);
            surface.Canvas.Fill(shape, Fill.Glow(0.5f, 0.5f, 0.5f, [white, white, white.WithAlpha(white.A * 0.35f)], [0, 0.4f, 1]), Strokes.Around(middle, reach));
        }
        return surface.Snapshot();
    });

    /// <summary>The lit page behind a win.</summary>
    /// <param name="x">Where it is brightest, a share of the width; likewise <paramref name="y"/>.</param>
    public static Picture WinPage(float x = 0.5f, float y = 0.28f) => Flat(Fill.Glow(x, y, 0.7f, [Color.Hex("35D48F"), Color.Hex("12875E"), Color.Hex("063A2E"), Palette.Ink950], [0, 0.32f, 0.72f, 1]));

    /// <summary>The same light for a single card, bright up to its edges.</summary>
    public static Picture WinCard() => Flat(Fill.Glow(0.5f, 0.5f, 0.75f, [Color.Hex("35D48F"), Color.Hex("1BA36F"), Color.Hex("0D7454")], [0, 0.45f, 1]));

    /// <summary>The quiet page behind a loss.</summary>
    /// <inheritdoc cref="WinPage"/>
    public static Picture LossPage(float x = 0.5f, float y = 0.28f) => Keep((x, y), 1080, 1920, 0, (canvas, area) =>
    {
        canvas.Fill(area, 0, Fill.Glow(x, y, 0.7f, [Color.Hex("8A86B8"), Color.Hex("4B4878"), Color.Hex("1B2036")], [0, 0.45f, 1]));
        PaintStripes(canvas, area, 0.04f);
    });

    /// <summary>Drains the colour from a film without a winner, except around the person who stands there.</summary>
    /// <inheritdoc cref="WinPage"/>
    public static Picture LossVeil(float x = 0.5f, float y = 0.28f)
    {
        var violet = Color.Hex("6D6896");
        return Flat(Fill.Glow(x, y, 0.5f, [violet.WithAlpha(0.06f), violet.WithAlpha(0.2f), violet.WithAlpha(0.62f)], [0, 0.35f, 0.8f]));
    }

    /// <summary>Paper in turf, white and gold that falls once over the rectangle.</summary>
    /// <param name="seconds">Since it began; after <see cref="ConfettiTime"/> all of it is gone.</param>
    public static Picture Confetti(float seconds, int seed = 0) => Make(1080, 1920, 0, (canvas, area) =>
    {
        var pieces = (int)Tokens.Number("motion.confetti.pieces");
        for (var i = 0; i < pieces; i++)
        {
            // Each piece starts a little later than the one before and keeps its own pace.
            var random = new SeededDice(seed * 977 + i);
            var age = seconds / ConfettiTime * (1.15f + 0.5f * random.Next()) - 0.4f * random.Next();
            if (age is < 0 or > 1) continue;
            var x = area.Left + area.Width * (random.Next() * 1.1f - 0.05f) + MathF.Sin(age * 9 + i) * 40;
            var y = area.Top - 60 + (area.Height + 120) * age;
            var color = (i % 5) switch { 0 or 3 => Palette.Chalk0, 4 => Palette.Gold400, _ => Palette.Turf400 };
            var size = (30 + 24 * random.Next()) / PaperSize;
            canvas.Save();
            canvas.Translate(x, y);
            canvas.RotateDegrees(age * 400 * (random.Next() - 0.5f) + 90 * random.Next());
            // Turning over makes it narrow for a moment.
            canvas.Scale(size, size * (0.25f + 0.75f * MathF.Abs(MathF.Cos(age * 14 * (0.6f + random.Next()) + i))));
            canvas.Translate(-PaperSize * (i % 4 + 0.5f), -PaperSize * (i / 4 % 2 + 0.5f));
            var shape = papers.Value[i % 8];
            Drawing.Get("confetti").PaintHere(canvas, [color.WithAlpha(MathF.Min(1, (1 - age) * 6))], part => part == shape);
            canvas.Restore();
        }
    });

    /// <summary>The shapes lie in two rows of four.</summary>
    static readonly Lazy<string[]> papers = new(() => [.. Drawing.Get("confetti").Parts]);

    const float PaperSize = 128;

    public static readonly float ConfettiTime = Tokens.Number("motion.confetti.time");

    /// <summary>Chalk circle, running arc and turning ball.</summary>
    public static Picture Connecting(float seconds) => Make(200, 200, 0, (canvas, area) =>
    {
        canvas.Save();
        canvas.Fit(area, 512, 512);
        var drawing = Drawing.Get("connecting");
        drawing.PaintHere(canvas, default, part => part == "ring");
        Turned(canvas, seconds * 240, () => drawing.PaintHere(canvas, default, part => part == "arc"));
        Turned(canvas, seconds * 150, () => drawing.PaintHere(canvas, default, part => part == "ball"));
        drawing.PaintHere(canvas, default, part => part == "shade");
        canvas.Restore();
    });

    /// <summary>The turning ball alone, for waits that don't stop the game.</summary>
    public static Picture WaitingBall(float seconds) => Make(96, 96, 6, (canvas, area) =>
    {
        canvas.Save();
        canvas.Fit(area, 230, 230);
        canvas.Translate(-141, -141);
        var drawing = Drawing.Get("connecting");
        Turned(canvas, seconds * 150, () => drawing.PaintHere(canvas, default, part => part == "ball"));
        drawing.PaintHere(canvas, default, part => part == "shade");
        canvas.Restore();
    });

    /// <summary>The chalk goal over an empty list.</summary>
    public static Picture EmptyGoal(bool onDark = false) => Keep(onDark, 300, 182, 0, (canvas, area) =>
        Drawing.Get("goal").Paint(canvas, area, [onDark ? Palette.Chalk200.WithAlpha(0.8f) : Palette.Chalk300]));

    static void Turned(SKCanvas canvas, float degrees, Action paint)
    {
        canvas.Save();
        canvas.RotateDegrees(degrees % 360, 256, 256);
        paint();
        canvas.Restore();
    }

    static SKPath RaysFrom(SKPoint middle, float reach, int which)
    {
        const float step = 360f / Rays;
        using var rays = new SKPathBuilder();
        for (var i = which; i < Rays; i += 2)
        {
            rays.MoveTo(middle);
            rays.LineTo(Strokes.On(middle, reach * 1.45f, i * step));
            rays.LineTo(Strokes.On(middle, reach * 1.45f, (i + 1) * step));
            rays.Close();
        }
        return rays.Detach();
    }
}
