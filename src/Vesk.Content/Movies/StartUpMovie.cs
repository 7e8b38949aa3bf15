using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>The first thing on the screen: a chalk circle draws itself and the ball rolls onto its spot.</summary>
public sealed class StartUpMovie : MovieClip
{
    const float Radius = 290, BallRadius = 74;

    static readonly SKPoint spot = new(540, 900);

    public override double Seconds => 1.5;

    public override Picture At(double time) => SkiaPictures.Draw(new(StadiumScene.Width, StadiumScene.Height), (canvas, area) =>
    {
        Draw.MenuFrame().PaintOn(canvas, area);
        Paint(canvas, area, (float)time);
    });

    /// <summary>The ball on its spot, with all the chalk around it. The halfway line goes on beyond the screen.</summary>
    internal static void PaintEnd(SKCanvas canvas, SKRect screen) => Paint(canvas, screen, float.PositiveInfinity, beyond: screen.Width);

    static void Paint(SKCanvas canvas, SKRect screen, float time, float beyond = 0)
    {
        canvas.Save();
        var scale = canvas.Fit(screen, StadiumScene.Width, StadiumScene.Height);
        Paint(canvas, time, screen.Width / scale / 2 + beyond);
        canvas.Restore();
    }

    /// <param name="half">From the spot to the end of the halfway line.</param>
    static void Paint(SKCanvas canvas, float time, float half)
    {
        var drawn = Ease.InOutCubic.At(Share(time, 0.05f, 0.9f));
        var chalk = Palette.Chalk0.WithAlpha(0.9f);
        canvas.Arc(spot, Radius, 12, 0, 360 * drawn, chalk);
        var reach = half * Ease.OutCubic.At(Share(time, 0.15f, 0.75f));
        if (reach > Radius)
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                canvas.Fill(new SKRect(MathF.Min(spot.X + side * Radius, spot.X + side * reach), spot.Y - 6, MathF.Max(spot.X + side * Radius, spot.X + side * reach), spot.Y + 6), 0, chalk);

        var way = Ease.OutCubic.At(Share(time, 0.45f, 1.25f));
        if (way <= 0) return;
        var ball = new SKPoint(spot.X - (half + BallRadius * 1.5f) * (1 - way), spot.Y);
        // It turns exactly as far as it rolls.
        var turned = (ball.X - spot.X) / BallRadius * 180 / MathF.PI;
        canvas.FillOval(new(ball.X - 70, ball.Y + 58, ball.X + 78, ball.Y + 88), Palette.Ink950.WithAlpha(0.45f));
        BallArt.Paint(canvas, ball, BallRadius, turned);
        var ring = Share(time, 1.2f, 1.5f);
        if (ring is > 0 and < 1) canvas.RingCircle(spot, BallRadius + 150 * Ease.OutCubic.At(ring), 8 * (1 - ring), Palette.Turf400.WithAlpha(1 - ring));
    }

    internal static float Share(float time, float from, float to) => Math.Clamp((time - from) / (to - from), 0, 1);
}
