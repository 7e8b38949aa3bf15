using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

/// <content>
/// The cards of a duel while they are being played. Every picture fills the card's own rectangle, twice <see cref="CardRadius"/>, unless
/// it says otherwise. From back to front: <see cref="CardGlow"/> below all cards, <see cref="CardRim"/>, the face,
/// <see cref="HoldRing"/>, <see cref="CardNumber"/>.
/// </content>
public static partial class Draw
{
    public const float CardRadius = 108;

    /// <summary>Higher levels show the arcs of this one.</summary>
    public const int MostCardLevels = 5;

    /// <summary>A card without its number. To dim it, colour its image.</summary>
    /// <param name="lit">Brighter: the held card, and those that it can join.</param>
    public static Picture CardFace(POWER_TYPE power, int level, bool lit = false) => Keep((power, Math.Min(level, MostCardLevels), lit), CardRadius * 2, CardRadius * 2, 0, (canvas, area) =>
    {
        if (lit)
        {
            using var light = new SKPaint { ColorFilter = CardLight(power) };
            canvas.SaveLayer(area, light);
        }
        PaintEnergyCard(canvas, area, power, level);
        if (lit) canvas.Restore();
    });

    /// <summary>The number of a card's level, 80 x 58. It lies over the lower right part of the rim, and over the upper left one while a thumb covers the card.</summary>
    public static Picture CardNumber(int level) => Keep(level, 80, 58, LeanRoom, (canvas, area) =>
    {
        canvas.Save();
        canvas.LeanAbout(area);
        canvas.Fill(area, area.Height * 0.17f, Palette.Chalk0);
        canvas.Restore();
        Lettering.Paint(canvas, area.Inset(area.Height * 0.08f), level.ToString(), area.Height * 0.87f, Palette.TextOnLight);
    });

    /// <summary>A white line round a card.</summary>
    /// <param name="width">8 round the held one, 4 round those that it can join.</param>
    public static Picture CardRim(float width) => Keep(width, CardRadius * 2, CardRadius * 2, width * 1.3f, (canvas, area) =>
        canvas.FillCircle(area.Middle(), area.Width / 2 + width * area.Width / 2 / CardRadius, Palette.Chalk0));

    /// <summary>The glow of the held card. It belongs below all cards, because it would change the colour of any card it covered.</summary>
    public static Picture CardGlow(POWER_TYPE power) => Keep(power, CardRadius * 2, CardRadius * 2, 140, (canvas, area) => glows[power].PaintBelow(canvas, area, area.Width / 2));

    /// <summary>The ring that spreads from a pressed card, at its largest. Scale it down, not up: enlarged ones are repainted every frame.</summary>
    public static Picture CardPop(POWER_TYPE power) => Keep(power, CardRadius * 5, CardRadius * 5, 0, (canvas, area) =>
        canvas.RingCircle(area.Middle(), area.Width / 2, 9 * area.Width / 5 / CardRadius, Color.Lerp(Palette.Energy(power).Light, Palette.Chalk0, 0.6f)));

    /// <summary>The hollow flash round a card that has grown, as large as it gets: twice the card.</summary>
    public static Picture CardFlash(POWER_TYPE power) => Keep(power, CardRadius * 4, CardRadius * 4, 0, (canvas, area) =>
    {
        var (middle, radius, light) = (area.Middle(), area.Width / 2, Palette.Energy(power).Light);
        canvas.FillCircle(middle, radius, Fill.Glow(0.5f, 0.5f, 0.5f, [light.WithAlpha(0), light.WithAlpha(0), light.WithAlpha(0.9f)], [0, 0.72f, 1]));
        canvas.RingCircle(middle, radius, radius * 0.045f, Palette.Chalk0);
    });

    /// <summary>Fills while a card is held still.</summary>
    /// <param name="share">From 0 to 1.</param>
    public static Picture HoldRing(float share) => Make(CardRadius * 2, CardRadius * 2, 40, (canvas, area) =>
    {
        const float line = 16, outside = 26, edge = 3;
        var (middle, unit) = (area.Middle(), area.Width / 2 / CardRadius);
        canvas.RingCircle(middle, (CardRadius + outside + edge) * unit, (line + 2 * edge) * unit, Palette.Ink950.WithAlpha(0.62f));
        canvas.Arc(middle, (CardRadius + outside - line / 2) * unit, line * unit, 0, 360 * Math.Clamp(share, 0, 1), Palette.Turf300);
    });

    /// <summary>A line from the middle of the timing circle (top) to the held card (bottom): as high as they are apart, and 100 wide.</summary>
    public static Picture AimLine(POWER_TYPE power) => Keep(power, 100, 700, 0, (canvas, area) =>
    {
        using var line = Strokes.Polygon(new(area.MidX, area.Top), new(area.Right, area.Bottom), new(area.Left, area.Bottom));
        var light = Palette.Energy(power).Light;
        canvas.Fill(line, Fill.Down(light.WithAlpha(0.25f), light.WithAlpha(0.6f)));
    });

    /// <summary>Warns at a side of the screen when time runs out. 110 wide.</summary>
    public static Picture HurryEdge(bool right) => Keep(right, 110, 1920, 0, (canvas, area) =>
        canvas.Fill(area, 0, Fill.Across(right ? 180 : 0, [Palette.Flare500.WithAlpha(0.75f), Palette.Flare500.WithAlpha(0)])));

    /// <summary>Multiplies, since added white would turn red into pink.</summary>
    internal static SKColorFilter CardLight(POWER_TYPE power) => power == POWER_TYPE.Yellow ? yellowLight : strongLight;

    static readonly SKColorFilter strongLight = Brighter(1.25f), yellowLight = Brighter(1.1f);

    static SKColorFilter Brighter(float times) => SKColorFilter.CreateColorMatrix([times, 0, 0, 0, 0, 0, times, 0, 0, 0, 0, 0, times, 0, 0, 0, 0, 0, 1, 0]);
}
