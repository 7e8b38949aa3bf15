using Kiln;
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

    /// <summary>The part of the world that an association plays in, on a globe of dots.</summary>
    public static Picture Globe(ASSOCIATION_AREA part, bool chosen = false) => Keep((part, chosen), 156, 156, 0, (canvas, area) => AreaPictures.Paint(canvas, area, part, chosen));
}
