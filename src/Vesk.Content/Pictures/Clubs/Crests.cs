/*
 * Makes club crests and paints patterned shields. Icon finds an icon name in the looks table,
 * which is read on first use, and gives a blank crest for the default icon or null for an unknown
 * name. Paint prefers a drawing made for the pattern; without one it lays the shirt's pattern
 * between the lower and upper parts of a common shield.
 */
using Kiln;
using SkiaSharp;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>The crests of the clubs: a shield in the colours and pattern of their shirts, with their letters.</summary>
static class Crests
{
    static readonly Lazy<Dictionary<string, CrestLook>> looks = new(() =>
        GameData.Installed.Read<Appearance>("people/looks.json").Crests);

    /// <param name="icon">"Crest_JP1KAZ"</param>
    public static Picture? Icon(string icon)
    {
        if (icon == "TeamIcon_Default") return Blank();
        if (!looks.Value.TryGetValue(icon, out var look)) return null;
        return Draw.Crest(Color.Hex(look.Field), Color.Hex(look.Pattern), Color.Hex(look.Line), look.Cloth, look.Letters);
    }

    /// <summary>For users who don't support a club yet.</summary>
    static Picture Blank() => SkiaPictures.Draw(new(256, 256), (canvas, area) =>
    {
        Paint(canvas, area, Palette.Chalk200, Palette.Chalk200, Palette.Chalk0, "plain");
        Draw.PaintIcon(canvas, area.Inset(area.Width * 0.3f), "ball", Palette.TextDisabled, Palette.TextDisabled);
    });

    public static void Paint(SKCanvas canvas, SKRect area, Color field, Color pattern, Color line, string cloth)
    {
        ReadOnlySpan<Color> slots = [field, pattern, line];
        if (Drawing.Exists("crest-" + cloth))
        {
            Drawing.Get("crest-" + cloth).Paint(canvas, area, slots);
            return;
        }
        var shield = Drawing.Get("crest-band");
        shield.Paint(canvas, area, slots, part => part is "edge" or "field");
        canvas.Save();
        canvas.Fit(area, shield.Box.Width, shield.Box.Height);
        canvas.ClipPath(shield.Outline("field"), antialias: true);
        // The pattern counts from the middle of the chest and from the collar, so its origin moves
        // to the middle of the shield, 14 down. With the scale below, a point 100 right and 100
        // down lands 46 right and 56 down.
        canvas.Translate(shield.Box.MidX, 14);
        canvas.Scale(0.46f, 0.42f);
        if (ClothPatterns.Front(cloth) is { } shape)
        {
            canvas.Fill(shape, pattern);
            // Fine stripes would vanish on so small a shield.
            if (cloth == "pinstripes") canvas.Line(shape, 7, pattern);
        }
        canvas.Restore();
        // Shade and line must come after the pattern, or it would cover them.
        shield.Paint(canvas, area, slots, part => part is "shade" or "line");
    }

    sealed record Appearance(Dictionary<string, CrestLook> Crests);

    sealed record CrestLook(string Field, string Pattern, string Line, string Cloth, string Letters);
}
