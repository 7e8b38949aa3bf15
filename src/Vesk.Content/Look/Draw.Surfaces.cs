using Kiln;
using SkiaSharp;

namespace Vesk.Content;

public static partial class Draw
{
    /// <summary>A white card on a chalk page.</summary>
    /// <param name="chosen">With a turf ring around it.</param>
    public static Picture Card(float radius = 30, bool chosen = false) => chosen ? Card(radius, Palette.Turf500, Color.Hex("E6FAEF")) : Keep(radius, 100, 100, Shadow.Card.Reach + 8, (canvas, area) =>
    {
        Shadow.Card.PaintBelow(canvas, area, radius);
        canvas.Fill(area, radius, Palette.Chalk0);
    });

    /// <summary>With a ring in another colour, such as flare for something that is about to go.</summary>
    public static Picture Card(float radius, Color ring, Color? foot = null) => Keep((radius, ring, foot), 100, 100, Shadow.Card.Reach + 8, (canvas, area) =>
    {
        Shadow.Card.PaintBelow(canvas, area, radius);
        canvas.Fill(area.Inset(-8), radius + 8, ring);
        canvas.Fill(area, radius, Fill.Down(Palette.Chalk0, foot ?? Palette.Chalk0));
    });

    /// <summary>For things that can't be chosen, and for quiet strips inside white cards.</summary>
    public static Picture Strip(float radius = 26) => Flat(Palette.Chalk50, radius);

    public static Picture DisabledCard(float radius = 30) => Flat(Palette.Chalk100, radius);

    /// <summary>A dark card over pictures, with a thin light edge.</summary>
    public static Picture DarkCard(float radius = 36) => Keep(radius, 100, 100, Shadow.Button.Reach, (canvas, area) =>
    {
        Shadow.Button.PaintBelow(canvas, area, radius);
        canvas.Fill(area, radius, Palette.Hud);
        canvas.Ring(area, radius, HairLine, Color.White.WithAlpha(0.16f));
    });

    /// <summary>Lies over the card that has the keyboard focus.</summary>
    public static Picture FocusMark(float radius = 30) => Keep(radius, 100, 100, 16, (canvas, area) =>
    {
        canvas.Ring(area.Inset(-10), radius + 10, 12, Palette.Chalk0);
        canvas.Ring(area.Inset(-12), radius + 12, 7, Palette.Ink800);
    });

    /// <summary>A pale pane on a dark page, such as a place of a team; the chosen one is lit.</summary>
    public static Picture Pane(bool chosen = false, float radius = 36) => Keep((chosen, radius), 100, 100, 30, (canvas, area) =>
    {
        if (chosen)
            for (var i = 5; i > 0; i--) canvas.Fill(area.Inset(-i * 5), radius + i * 5, Palette.Turf500.WithAlpha(0.05f));
        canvas.Fill(area, radius, chosen ? Color.Hex("0F6B4F") : Color.White.WithAlpha(0.1f));
        canvas.Ring(area, radius, chosen ? 6 : HairLine, chosen ? Palette.Turf500 : Color.White.WithAlpha(0.16f));
    });

    /// <summary>A mown card in one side's colours: the user's in turf, the opponent's in violet.</summary>
    public static Picture SideCard(bool opponent, float radius = 36) => Keep((opponent, radius), 100, 100, Shadow.Button.Reach, (canvas, area) =>
    {
        Shadow.Button.PaintBelow(canvas, area, radius);
        canvas.Save();
        using var edge = new SKRoundRect(area, radius);
        canvas.ClipRoundRect(edge, antialias: true);
        canvas.Fill(area, 0, opponent
            ? Fill.Across(20, [Color.Hex("8159DE"), Palette.Rival600, Palette.Rival800])
            : Fill.Across(20, [Color.Hex("1F8A62"), Color.Hex("0D5F48"), Palette.Ink700]));
        PaintStripes(canvas, area, 0.05f);
        canvas.Restore();
        canvas.Ring(area, radius, HairLine, Color.White.WithAlpha(0.2f));
    });

    /// <summary>The body of a dialog. <see cref="DialogIcon"/> lies halfway over its upper edge.</summary>
    public static Picture Dialog() => Keep(0, 940, 600, Shadow.Dialog.Reach, (canvas, area) =>
    {
        const float radius = 48;
        Shadow.Dialog.PaintBelow(canvas, area, radius);
        canvas.Fill(area, radius, Palette.Chalk0);
    });

    /// <summary>The round picture on top of a dialog.</summary>
    public static Picture DialogIcon(string icon) => Keep(icon, 148, 148, Shadow.Card.Reach + 10, (canvas, area) =>
    {
        var (middle, radius) = (area.Middle(), area.Width / 2);
        Shadow.Card.PaintBelow(canvas, area.Inset(-10), radius + 10);
        canvas.FillCircle(middle, radius + 10, Palette.Chalk0);
        canvas.FillCircle(middle, radius, Fill.Down(ButtonStyle.Primary.Top, ButtonStyle.Primary.Bottom));
        PaintIcon(canvas, area.Inset(area.Width * 0.2f), icon, Palette.TextOnTurf, Palette.TextOnTurf);
    });

    /// <summary>A page that comes up from below, with only its upper corners round. If it leaves space free, it lies on a pitch.</summary>
    /// <param name="free">How much of the area it leaves free at the bottom.</param>
    public static Picture Sheet(float free = 0) => Keep(free, 1080, 1200, Shadow.Sheet.Reach, (canvas, area) =>
    {
        if (free == 0)
        {
            PaintSheet(canvas, area, Palette.Chalk50, further: Shadow.Sheet.Reach);
            return;
        }
        const float margin = 36, length = 1560;
        canvas.Save();
        canvas.ClipRect(area);
        PaintPitchLines(canvas, new(area.Left + margin, area.Bottom - margin - length, area.Right - margin, area.Bottom - margin), 8, Color.White.WithAlpha(0.1f));
        canvas.Restore();
        var page = area with { Bottom = area.Bottom - free };
        Shadow.Sheet.PaintBelow(canvas, page, 52);
        canvas.Fill(page, 52, Palette.Chalk50);
    });

    /// <summary>Keeps the buttons at the lower end of a sheet apart from what scrolls above them.</summary>
    public static Picture FootBar() => Keep(0, 1080, 196, 0, (canvas, area) =>
    {
        canvas.Fill(area, 0, Palette.Chalk50);
        canvas.Fill(area with { Bottom = area.Top + 4 }, 0, Palette.DisabledFace);
    });

    /// <summary>The dark sheet of the main menu, with its grip.</summary>
    public static Picture MenuSheet() => Keep(0, 1080, 1136, Shadow.Sheet.Reach, (canvas, area) =>
    {
        PaintSheet(canvas, area, Fill.Down(Color.Hex("124F43"), Palette.Ink900));
        canvas.Save();
        using var edge = TopRounded(area, 52);
        canvas.ClipRoundRect(edge, antialias: true);
        PaintStripes(canvas, area, 0.03f);
        canvas.Restore();
        canvas.Fill(SKRect.Create(area.MidX - 70, area.Top + 22, 140, 12), 6, Color.White.WithAlpha(0.3f));
    });

    /// <summary>The dark page behind menus; their chalk sheet begins 204 below its top.</summary>
    /// <param name="isInStadium">A stadium's own shop has colours of its own.</param>
    public static Picture MenuFrame(bool isInStadium = false) => Keep(isInStadium, 1080, 1920, 0, (canvas, area) =>
    {
        canvas.Fill(area, 0, isInStadium ? Fill.Down(Palette.Rival600, Palette.Rival800) : Fill.Down(Tokens.Color("color.surface.menuTop"), Tokens.Color("color.surface.menuBottom")));
        PaintStripes(canvas, area, 0.03f);
    });

    /// <summary>A cloth that is drawn over the screen: a mown pitch with the ball on its spot, between two edges that lean like a sash.</summary>
    /// <param name="edge">The width on each side that is left for the edges.</param>
    public static Picture Curtain(float edge) => Keep(edge, 1080 + 2 * edge, 1920, 0, (canvas, area) =>
    {
        const float turf = 56, gap = 20, chalk = 12;
        var lean = area.Height * Strokes.Lean;
        var (left, right) = (area.Left + edge - lean / 2, area.Right - edge + lean / 2);
        canvas.Save();
        canvas.ClipRect(area);
        Band(left - turf - gap - chalk, right + turf + gap + chalk, Palette.Chalk0);
        Band(left - turf - gap, right + turf + gap, Palette.Ink950);
        Band(left - turf, right + turf, Palette.Turf500);
        using var cloth = Leaning(left, right);
        canvas.ClipPath(cloth, antialias: true);
        MenuFrame().PaintOn(canvas, area);
        StartUpMovie.PaintEnd(canvas, new(area.Left + edge, area.Top, area.Right - edge, area.Bottom));
        canvas.Restore();

        void Band(float from, float to, Color colour)
        {
            using var band = Leaning(from, to);
            canvas.Fill(band, colour);
        }

        SKPath Leaning(float from, float to) => Strokes.Polygon(
            new(from + lean / 2, area.Top), new(to + lean / 2, area.Top), new(to - lean / 2, area.Bottom), new(from - lean / 2, area.Bottom));
    });

    /// <summary>Lies over the screen below a dialog.</summary>
    public static Picture Dim() => Flat(Palette.Dim);

    /// <summary>Fades a picture into ink at its top or bottom, below the HUD.</summary>
    public static Picture Shade(bool fromTop) => Keep(fromTop, 100, 100, 0, (canvas, area) =>
    {
        var (dark, clear) = (Palette.Ink950.WithAlpha(0.62f), Palette.Ink950.WithAlpha(0));
        canvas.Fill(area, 0, fromTop ? Fill.Down(dark, clear) : Fill.Down(clear, dark));
    });

    /// <summary>The background of a person: lit grass with mown bands, darkened behind a column of text if there is one.</summary>
    /// <param name="textOnLeft">For text on the left of a centred page; the light goes on beside it.</param>
    /// <param name="light">In place of the grass: the light of somebody's rank.</param>
    public static Picture PersonPage(bool textOnLeft = false, Color? light = null) => Keep((textOnLeft, light), 1080, 1920, 0, (canvas, area) =>
    {
        var aside = textOnLeft ? MathF.Max(0, area.Width - 1080) / 2 : 0;
        var page = new SKRect(area.Left + aside, area.Top, area.Right - aside, area.Bottom);
        Color[] ground = light is { } own
            ? [Color.Lerp(own, Color.White, 0.25f), Color.Lerp(own, Palette.Ink950, 0.35f), Color.Lerp(own, Palette.Ink950, 0.7f)]
            : [Color.Hex("2BC584"), Color.Hex("0D7454"), Color.Hex("07382E")];
        canvas.Fill(area, 0, Fill.Glow(textOnLeft ? 0.72f : 0.5f, 0.36f, 0.62f, ground, [0, 0.55f, 1]), page);
        PaintStripes(canvas, area, 0.05f);
        var shade = light is { } lit ? Color.Lerp(lit, Palette.Ink950, 0.8f) : Color.Hex("04281F");
        if (textOnLeft) canvas.Fill(area, 0, Fill.Across(0, [shade.WithAlpha(0.62f), shade.WithAlpha(0)], [0, 0.62f]), page);
    });

    /// <summary>A single fill, with corners of any radius.</summary>
    public static Picture Flat(Fill fill, float radius = 0) => Keep((fill, radius), 100, 100, 0, (canvas, area) => canvas.Fill(area, radius, fill));

    /// <param name="further">How far it goes on below its area, for windows a little taller than the screen.</param>
    static void PaintSheet(SKCanvas canvas, SKRect area, Fill fill, float further = 0)
    {
        Shadow.Sheet.PaintBelow(canvas, area, 52);
        using var edge = TopRounded(area with { Bottom = area.Bottom + further }, 52);
        using var path = new SKPathBuilder();
        path.AddRoundRect(edge, SKPathDirection.Clockwise);
        using var shape = path.Detach();
        canvas.Fill(shape, fill);
    }

    static SKRoundRect TopRounded(SKRect area, float radius)
    {
        var edge = new SKRoundRect();
        edge.SetRectRadii(area, [new(radius, radius), new(radius, radius), SKPoint.Empty, SKPoint.Empty]);
        return edge;
    }
}
