using Kiln;
using SkiaSharp;

namespace Vesk.Content;

public static partial class Draw
{
    /// <summary>A flag that flies from a leaning pole. The function returns its picture at a time in seconds.</summary>
    /// <param name="facesLeft">The pole stands at the right end of the cloth.</param>
    public static Func<float, Picture> FlyingFlag(Picture cloth, bool facesLeft = false)
    {
        const int width = 360, height = 240, strips = 30, overlap = 2;
        var image = new Lazy<SKImage>(() => cloth.ToImage(width, height));
        return seconds => Make(460, 900, 0, (canvas, area) =>
        {
            canvas.Save();
            canvas.Translate(area.Left, area.Top);
            canvas.Scale(area.Width / 460, area.Height / 900);
            if (facesLeft)
            {
                canvas.Translate(460, 0);
                canvas.Scale(-1, 1);
            }
            // The pole's foot stands further inside than its head.
            canvas.RotateDegrees(-8, 28, 16);
            canvas.Fill(new SKRect(20, 20, 36, 890), 8, Fill.Across(0, [Palette.Chalk0, Palette.Chalk300]));
            for (var i = 0; i < strips; i++)
            {
                var (left, right) = (i * width / (float)strips, (i + 1) * width / (float)strips);
                // From behind, the letters would be the wrong way round.
                var from = facesLeft ? new SKRect(width - right - overlap, 0, width - left, height) : new SKRect(left, 0, right + overlap, height);
                canvas.Save();
                // Each strip leans to where the next one begins.
                var slope = (Height(i + 1) - Height(i)) / (right - left);
                canvas.Concat(SKMatrix.CreateTranslation(0, Height(i) - slope * (36 + left)).PreConcat(SKMatrix.CreateSkew(0, slope)));
                var to = new SKRect(36 + left, 0, 36 + right + overlap, height);
                canvas.Save();
                if (facesLeft)
                {
                    canvas.Translate(to.Left + to.Right, 0);
                    canvas.Scale(-1, 1);
                }
                var light = MathF.Cos(seconds * 4.2f - i * 0.24f) * 0.16f;
                // Light painted on top of the strips would be doubled where they overlap.
                using var filter = SKColorFilter.CreateBlendMode((light > 0 ? Color.White : Palette.Ink950).WithAlpha(MathF.Abs(light)).ToSk(), SKBlendMode.SrcATop);
                using var lit = new SKPaint { ColorFilter = filter, IsAntialias = true };
                canvas.DrawImage(image.Value, from, to, new SKSamplingOptions(SKFilterMode.Linear), lit);
                canvas.Restore();
                canvas.Restore();
            }
            canvas.FillCircle(new(28, 16), 15, Palette.Gold400);
            canvas.Restore();

            float Height(int strip) => 34 + 16 * MathF.Sin(seconds * 4.2f - strip * 0.24f) * strip / strips;
        });
    }

    /// <summary>A piece of lawn with the centre circle, under somebody's feet.</summary>
    public static Picture Podium() => Keep(0, 780, 124, 20, (canvas, area) =>
    {
        canvas.Save();
        canvas.Translate(area.MidX, area.MidY);
        canvas.Scale(area.Width / 780, area.Height / 780);
        canvas.FillCircle(new(0, 70), 390, Palette.Ink950.WithAlpha(0.4f));
        canvas.FillCircle(new(0, 30), 390, Palette.Chalk300);
        canvas.FillCircle(default, 390, Palette.Chalk0);
        canvas.FillCircle(default, 374, Fill.Down(lightGrass, darkGrass));
        canvas.RingCircle(default, 250, 12, chalkOnGrass);
        canvas.Fill(new SKRect(-374, -12, 374, 12), 0, chalkOnGrass);
        canvas.Restore();
    });

    /// <summary>A page lit in this colour in the middle and dark at its edges.</summary>
    public static Picture LitPage(Color light) => Flat(Fill.Glow(0.5f, 0.42f, 0.62f,
        [Color.Lerp(light, Color.White, 0.55f), light, Color.Lerp(light, Palette.Ink950, 0.62f), Palette.Ink950], [0, 0.3f, 0.68f, 1]));
}
