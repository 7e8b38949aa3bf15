using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>The picture of the title screen: the name over an evening stadium, and a player with his ball.</summary>
public sealed class TitleScene
{
    const float Feet = 1622, PlayerHeight = 905;

    static readonly SKRect name = SKRect.Create(150, 195, 780, 780f * 558 / 835);

    readonly StadiumScene stadium = new(TimeOfDay.Evening);
    readonly Picture[] player = new Picture[TitlePlayer.Turns];

    internal void Prepare()
    {
        stadium.Prepare();
        Parallel.For(0, player.Length, turn => player[turn] ??= TitlePlayer.Take(turn));
    }

    /// <param name="turned">From 0 (the player faces us) to 1 (we see his back).</param>
    /// <param name="landed">For each letter of the name from 0 to 1; null if all are there.</param>
    internal Picture At(float seconds, float turned, Func<int, float>? landed) => SkiaPictures.Draw(new(StadiumScene.Width, StadiumScene.Height), (canvas, area) =>
    {
        canvas.Save();
        var scale = canvas.Fit(area, StadiumScene.Width, StadiumScene.Height);
        // The stadium goes on at both sides of a wide window.
        var beside = (area.Width / scale - StadiumScene.Width) / 2;
        canvas.ClipRect(new(-beside, 0, StadiumScene.Width + beside, StadiumScene.Height));
        stadium.Paint(canvas, seconds, beside);
        PaintPlayer(canvas, seconds, turned);
        canvas.FillOval(new(262, 1604, 404, 1634), Palette.Ink950.WithAlpha(0.3f));
        BallArt.Paint(canvas, new(324, 1568), 58, -20);
        canvas.Fill(new SKRect(-beside, 0, StadiumScene.Width + beside, 420), 0, Fill.Down(Palette.Ink950.WithAlpha(0.5f), Palette.Ink950.WithAlpha(0)));
        TitleLetters.Paint(canvas, name, landed);
        canvas.Restore();
    });

    void PaintPlayer(SKCanvas canvas, float seconds, float turned)
    {
        var picture = player[(int)MathF.Round(Math.Clamp(turned, 0, 1) * (player.Length - 1))];
        canvas.FillOval(new(430, Feet - 26, 790, Feet + 12), Palette.Ink950.WithAlpha(0.28f));
        // He breathes four times in each loop.
        var height = PlayerHeight * (1 + 0.004f * MathF.Sin(seconds / StadiumScene.Round * 4 * MathF.Tau));
        var width = PlayerHeight * picture.Width / picture.Height;
        picture.PaintOn(canvas, SKRect.Create(StadiumScene.Width / 2f - width / 2, Feet - height * (1 - TitlePlayer.Below), width, height));
    }
}
