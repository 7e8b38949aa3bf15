/*
 * Turns a club's crest name into its shirt card through the kit book, or null if the book has no
 * such shirt, and paints shirts by the name of their pattern. Paint takes the pattern's own
 * drawing if there is one; otherwise it fills the pattern into the cloth of the plain shirt.
 */
using Kiln;
using SkiaSharp;
using Vesk.Content.People;

namespace Vesk.Content;

static class Shirts
{
    /// <param name="crest">The club's: "Crest_JP1KAZ".</param>
    public static Picture? Card(string crest) => KitBook.Installed.Shirt(crest.Replace("Crest_", "") + "_FD_H_Tops") is { } shirt
        ? Draw.ClubCard(Color.Hex(shirt.Base), Color.Hex(shirt.Alt), Color.Hex(shirt.Trim), shirt.Pattern)
        : null;

    public static void Paint(SKCanvas canvas, SKRect area, Color cloth, Color pattern, Color trim, string name)
    {
        ReadOnlySpan<Color> slots = [cloth, pattern, trim];
        if (Drawing.Exists("shirt-" + name))
        {
            Drawing.Get("shirt-" + name).Paint(canvas, area, slots);
            return;
        }
        var shirt = Drawing.Get("shirt-plain");
        shirt.Paint(canvas, area, slots, part => part is "outline" or "inside" or "cloth");
        canvas.Save();
        canvas.Fit(area, shirt.Box.Width, shirt.Box.Height);
        canvas.ClipPath(shirt.Outline("cloth"), antialias: true);
        canvas.Translate(shirt.Box.MidX, 60);
        canvas.Scale(0.72f);
        if (ClothPatterns.Front(name) is { } shape) canvas.Fill(shape, pattern);
        canvas.Restore();
        // All the other parts go on top, so that the pattern can't cover them.
        shirt.Paint(canvas, area, slots, part => part is not ("outline" or "inside" or "cloth"));
    }
}
