/*
 * Sizes a result's word by its measured width, keeps the picture, and paints the word twice, a
 * dark copy below a lighter one, so that a lip shows under the letters.
 */
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

public static partial class Draw
{
    /// <summary>The one huge word of a result.</summary>
    public static Picture Banner(string word, bool won = true, float size = 300)
    {
        var script = Fonts.Language.StartsWith("zh", StringComparison.Ordinal) ? Script.DisplayChinese : Script.Display;
        return Keep((word, script, won, size), Lettering.Measure(word, size, script) + size * 0.2f, size, size * 0.1f, (canvas, area) => PaintBanner(canvas, area, word, script, won));
    }

    /// <param name="rim">Line around the letters, as a share of their size.</param>
    internal static void PaintBanner(SKCanvas canvas, SKRect area, string word, Script script, bool won, float rim = 0)
    {
        // The height sets the size unless the word is too wide: at 5 wide for size 1, an area of
        // 1560 by 300 gives min(300, 1560 * 0.94 / 5) = 293. The 0.1 keeps an empty word from
        // dividing by zero.
        var size = MathF.Min(area.Height, area.Width * 0.94f / MathF.Max(0.1f, Lettering.Measure(word, 1, script)));
        var (face, lip) = won ? ((Fill)Palette.Chalk0, Color.Hex("0A5A44")) : (Color.Hex("D9D5F2"), Color.Hex("45426B"));
        Lettering.Paint(canvas, area.Moved(0, size * 0.035f), word, size, lip, script: script, edge: lip, edgeWidth: size * (0.008f + rim));
        Lettering.Paint(canvas, area, word, size, face, script: script, edge: rim > 0 ? lip : null, edgeWidth: size * rim);
    }
}
