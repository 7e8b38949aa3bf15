using Kiln;
using SkiaSharp;

namespace Vesk.Content;

public static partial class Draw
{
    const float DigitCell = 0.51f;

    /// <summary>A number that runs or counts: every figure has a cell of its own, so that nothing jitters. As wide as the figures need.</summary>
    public static Picture Ticker(string number, float size, Color color, bool leans = true)
    {
        var width = number.Sum(sign => CellOf(sign)) * size;
        return Make(width, size, size * 0.2f, (canvas, area) =>
        {
            var scale = MathF.Min(area.Height / size, area.Width / MathF.Max(1, width));
            var x = area.MidX - width * scale / 2;
            canvas.Save();
            if (leans) canvas.LeanAbout(area);
            foreach (var sign in number)
            {
                var cell = CellOf(sign) * size * scale;
                Lettering.Paint(canvas, SKRect.Create(x - cell, area.Top, cell * 3, area.Height), sign.ToString(), size * scale, color, leans: false);
                x += cell;
            }
            canvas.Restore();
        });
    }

    /// <summary>The one huge word of a result.</summary>
    public static Picture Banner(string word, bool won = true, float size = 300)
    {
        var letters = Lettering.Get(word);
        return Keep((word, won, size), Lettering.Measure(word, size) + size * 0.2f, size, size * 0.1f, (canvas, area) => PaintBanner(canvas, area, word, Script.Display, won));
    }

    internal static void PaintBanner(SKCanvas canvas, SKRect area, string word, Script script, bool won)
    {
        var size = MathF.Min(area.Height, area.Width * 0.94f / MathF.Max(0.1f, Lettering.Measure(word, 1, script)));
        var (face, lip) = won ? ((Fill)Palette.Chalk0, Color.Hex("0A5A44")) : (Color.Hex("CFCBE4"), Color.Hex("45426B"));
        Lettering.Paint(canvas, area.Moved(0, size * 0.035f), word, size, lip, script: script, edge: lip, edgeWidth: size * 0.008f);
        Lettering.Paint(canvas, area, word, size, face, script: script);
    }

    static float CellOf(char sign) => char.IsDigit(sign) ? DigitCell : Lettering.Measure(sign.ToString(), 1);
}
