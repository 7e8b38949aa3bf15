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
        canvas.Save();
        Draw.MenuFrame().PaintOn(canvas, area);
        canvas.Fit(area, StadiumScene.Width, StadiumScene.Height);
        Paint(canvas, (float)time);
        canvas.Restore();
    });

    /// <summary>The ball on its spot, with all the chalk around it.</summary>
    internal static void PaintEnd(SKCanvas canvas, SKRect area)
    {
        canvas.Save();
        canvas.Fit(area, StadiumScene.Width, StadiumScene.Height);
        Paint(canvas, 10);
        canvas.Restore();
    }

    static void Paint(SKCanvas canvas, float time)
    {
        var drawn = Ease.InOutCubic.At(Share(time, 0.05f, 0.9f));
        var chalk = Palette.Chalk0.WithAlpha(0.9f);
        canvas.Arc(spot, Radius, 12, 0, 360 * drawn, chalk);
        var reach = 540 * Ease.OutCubic.At(Share(time, 0.15f, 0.75f));
        if (reach > Radius)
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                canvas.Fill(new SKRect(MathF.Min(spot.X + side * Radius, spot.X + side * reach), spot.Y - 6, MathF.Max(spot.X + side * Radius, spot.X + side * reach), spot.Y + 6), 0, chalk);

        var way = Ease.OutCubic.At(Share(time, 0.45f, 1.25f));
        if (way <= 0) return;
        var ball = new SKPoint(-BallRadius * 1.5f + (spot.X + BallRadius * 1.5f) * way, spot.Y);
        // It has rolled as far as it has come.
        var turned = (ball.X - spot.X) / BallRadius * 180 / MathF.PI;
        canvas.FillOval(new(ball.X - 70, ball.Y + 58, ball.X + 78, ball.Y + 88), Palette.Ink950.WithAlpha(0.45f));
        BallArt.Paint(canvas, ball, BallRadius, turned);
        var ring = Share(time, 1.2f, 1.5f);
        if (ring is > 0 and < 1) canvas.RingCircle(spot, BallRadius + 150 * Ease.OutCubic.At(ring), 8 * (1 - ring), Palette.Turf400.WithAlpha(1 - ring));
    }

    internal static float Share(float time, float from, float to) => Math.Clamp((time - from) / (to - from), 0, 1);
}
