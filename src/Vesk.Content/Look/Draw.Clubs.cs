using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

public static partial class Draw
{
    /// <param name="cloth">The pattern of the club's shirts: "sash", "hoops" and so on.</param>
    public static Picture Crest(Color field, Color pattern, Color line, string cloth, string letters = "") => Make(256, 256, 0, (canvas, area) =>
    {
        Crests.Paint(canvas, area, field, pattern, line, cloth);
        if (letters.Length > 0)
            Lettering.Paint(canvas, area.Inset(area.Width * 0.16f).Moved(0, -area.Height * 0.01f), letters, area.Height * 0.4f, Palette.Chalk0, leans: false, edge: Palette.TextOnLight, edgeWidth: area.Width * 0.022f);
    });

    public static Picture Shirt(Color cloth, Color pattern, Color trim, string name = "plain") => Make(256, 256, 0, (canvas, area) =>
        Shirts.Paint(canvas, area, cloth, pattern, trim, name));

    /// <summary>A club to choose, without its name and crest: the shirt hangs out of the lower edge of a mown ground in its colour.</summary>
    public static Picture ClubCard(Color cloth, Color pattern, Color trim, string name) => Make(1008, 430, Shadow.Card.Reach, (canvas, area) =>
    {
        const float radius = 30;
        Shadow.Card.PaintBelow(canvas, area, radius);
        using var edge = new SKRoundRect(area, radius);
        canvas.Save();
        canvas.ClipRoundRect(edge, antialias: true);
        canvas.Fill(area, 0, GroundOf(cloth, pattern, trim));
        PaintStripes(canvas, area, 0.05f);
        var size = area.Height * 1.12f;
        Shirts.Paint(canvas, SKRect.Create(area.Right - size * 1.02f, area.Top + size * 0.1f, size, size), cloth, pattern, trim, name);
        canvas.Restore();
    });

    /// <summary>The shirt's strongest colour, darkened until white letters are readable on it.</summary>
    static Color GroundOf(Color cloth, Color pattern, Color trim)
    {
        var ground = Strength(cloth) > 0.2f ? cloth : new[] { pattern, trim, cloth }.MaxBy(Strength);
        while (0.2126f * ground.R * ground.R + 0.7152f * ground.G * ground.G + 0.0722f * ground.B * ground.B > 0.24f) ground = Color.Lerp(ground, Palette.Ink950, 0.08f);
        return ground;

        static float Strength(Color color) => 1 - MathF.Min(color.R, MathF.Min(color.G, color.B)) / MathF.Max(0.01f, MathF.Max(color.R, MathF.Max(color.G, color.B)));
    }

    /// <summary>The part of the world that an association plays in, on a globe of dots.</summary>
    public static Picture Globe(ASSOCIATION_AREA part, bool chosen = false) => Keep((part, chosen), 156, 156, 0, (canvas, area) => AreaPictures.Paint(canvas, area, part, chosen));
}
