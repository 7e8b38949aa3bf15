using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>The flags that one puts up at a stadium: a country's waves on its pole, a position's hangs.</summary>
static class ItemFlags
{
    /// <summary>Where cloth and letters are, in the units of the drawings.</summary>
    static readonly SKRect flying = SKRect.Create(88, 92, 400, 266), hanging = SKRect.Create(72, 84, 368, 368), letterArea = SKRect.Create(102, 154, 308, 170);

    public static Action<SKCanvas, SKRect> Country(Picture cloth) => (canvas, area) => Paint(canvas, area, "Flag", Palette.Chalk0, () => Wave(canvas, cloth));

    public static Action<SKCanvas, SKRect> Position(POSITION_ID position, string letters) => (canvas, area) => Paint(canvas, area, "PositionFlag", Palette.Position(position), () =>
    {
        canvas.Fill(hanging, 0, Palette.Position(position));
        Lettering.Paint(canvas, letterArea, letters, letterArea.Height, Palette.TextOnDark, leans: false);
    });

    /// <summary>Without anything on it.</summary>
    public static Action<SKCanvas, SKRect> Plain(Color color) => (canvas, area) => Paint(canvas, area, "Flag", color, () => { });

    static void Paint(SKCanvas canvas, SKRect area, string name, Color color, Action picture)
    {
        var flag = Drawing.Get("items/" + name);
        canvas.Save();
        canvas.Fit(area, flag.Box.Width, flag.Box.Height);
        flag.PaintHere(canvas, [color], part => part is "shadow" or "edge" or "cloth");
        canvas.Save();
        canvas.ClipPath(flag.Outline("cloth"), antialias: true);
        picture();
        canvas.Restore();
        flag.PaintHere(canvas, shows: part => part is "folds" or "pole");
        canvas.Restore();
    }

    /// <summary>Strip by strip, each a little higher or lower than the one before.</summary>
    static void Wave(SKCanvas canvas, Picture cloth)
    {
        const int strip = 4;
        using var image = cloth.ToImage((int)flying.Width * 3 / 2, (int)flying.Height * 3 / 2);
        for (var x = flying.Left; x < flying.Right; x += strip)
        {
            canvas.Save();
            canvas.ClipRect(SKRect.Create(x, 0, strip + 1, 512));
            canvas.DrawImage(image, flying.Moved(0, -24 * MathF.Sin(MathF.Tau * (x - 86) / flying.Width)), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            canvas.Restore();
        }
    }
}
