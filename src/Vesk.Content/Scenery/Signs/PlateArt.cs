/*
 * Draws the pictures shown on the map's plates: a stadium's label, a rate, a waiting challenger,
 * an arrow and small discs. Each method first works out a size from its texts, where it has any,
 * and then hands SkiaPictures a callback that paints within the area it is given. OnDisc and
 * Booster give pictures of 52 by 52, the height that Stadium gives to its signs, so their results
 * can be passed to it. Nothing is kept between calls.
 */
using System.Globalization;
using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content.Scenery;

/// <summary>What is written on plates over the map.</summary>
public static class PlateArt
{
    /// <summary>
    /// Edge is the free margin around a plate. The number's white rim takes 5 of it and the rim's
    /// shadow another 4 below, 9 of the 10 in all; a thicker rim or a deeper shadow needs a wider
    /// margin.
    /// </summary>
    const float Height = 62, Gap = 8, Edge = 10;

    static readonly Color ink = Palette.TextOnLight;

    /// <summary>A stadium's plate: from afar only its number, close up everything about it.</summary>
    /// <param name="name">Null leaves all but the number out.</param>
    /// <param name="signs">Discs behind the name: flags, home, booster.</param>
    public static Picture Stadium(int level, POWER_TYPE_FLAG powers, string? name = null, ABILITY_ID best = ABILITY_ID.None, params Picture[] signs)
    {
        var number = level.ToString();
        var numberWidth = MathF.Max(60, Lettering.Measure(number, 46) + 34);
        // The name's share ends at 300, so a longer name has to fit into the room that is left.
        // Without a name it is 0, and the rank and the signs move up to the number.
        var nameWidth = name == null ? 0 : MathF.Min(300, Lettering.Measure(name, 38) + 40);
        var rank = best == ABILITY_ID.None ? null : Draw.Rank(best, 56);
        // This sum must match the steps of left below, or the last sign is cut off or leaves a
        // hole. With a number 60 wide, no name or rank and two square signs it is 20 + 60 + 2 *
        // (52 + 8) = 200.
        var width = Edge * 2 + numberWidth + nameWidth + (rank == null ? 0 : rank.Width + Gap) + signs.Sum(sign => WidthOf(sign) + Gap);
        return SkiaPictures.Draw(new(width, Height + Edge * 2), (canvas, area) =>
        {
            canvas.Save();
            // From here on everything is placed in the units of width and Height, whatever the
            // size of the area.
            canvas.Fit(area, width, Height + Edge * 2);
            var plate = SKRect.Create(Edge, Edge, numberWidth, Height);
            // The name comes before the number because its strip begins 14 units under the
            // number's plate, which then covers that end. PaintName starts its letters 28 further
            // right, so they stay clear of the plate.
            if (nameWidth > 0) PaintName(canvas, new(plate.Right - 14, plate.Top + 5, plate.Right + nameWidth, plate.Bottom - 5), name!);
            PaintNumber(canvas, plate, number, powers);
            var left = plate.Right + nameWidth + Gap;
            if (rank != null)
            {
                rank.PaintOn(canvas, SKRect.Create(left, plate.MidY - 28, rank.Width, 56));
                left += rank.Width + Gap;
            }
            foreach (var sign in signs)
            {
                sign.PaintOn(canvas, SKRect.Create(left, plate.MidY - 26, WidthOf(sign), 52));
                left += WidthOf(sign) + Gap;
            }
            canvas.Restore();
        });

        // Scales a sign to a height of 52 and keeps its proportions: one of 90 by 60 becomes 78
        // wide.
        static float WidthOf(Picture sign) => 52 * sign.Width / sign.Height;
    }

    /// <summary>How much more often footballers come, thanks to elite supporters.</summary>
    /// <param name="rate">In percent.</param>
    public static Picture Times(int rate)
    {
        // A rate of 150 gives "× 1.50", with the decimal mark of the user's culture.
        var text = "× " + (rate / 100f).ToString("0.00", CultureInfo.CurrentCulture);
        return SkiaPictures.Draw(new(Lettering.Measure(text, 34) + 32, 52), (canvas, area) =>
        {
            canvas.Fill(area, 14, Palette.Ink900);
            Lettering.Paint(canvas, area.Inset(6), text, 34, Palette.Gold400);
        });
    }

    /// <summary>Somebody who waits for a street battle.</summary>
    /// <param name="strength">How strong they are, and in which unit; null if that is unknown.</param>
    /// <param name="isChosen">Whether the user has gone to them.</param>
    public static Picture Challenger(string name, string award, (string Unit, string Number)? strength = null, bool isChosen = false)
    {
        var strengthWidth = strength == null ? 0 : Lettering.Measure(strength.Value.Number, 38) + 44;
        // Name and strength share at most 420 units, and the strength is served first: if it takes
        // 120, the name and the award get up to 300. The wider of those two lines decides below
        // that limit.
        var nameWidth = MathF.Min(420 - strengthWidth, MathF.Max(Lettering.Measure(name, 38), Lettering.Measure(award, 28)) + 56);
        var width = nameWidth + strengthWidth + Edge * 2;
        return SkiaPictures.Draw(new(width, 84 + Edge * 2), (canvas, area) =>
        {
            canvas.Save();
            canvas.Fit(area, width, 84 + Edge * 2);
            var plate = SKRect.Create(Edge, Edge, nameWidth, 84);
            // Matches only if strength isn't null. The tab is painted before the plate, which
            // covers its first 14 units.
            if (strength is var (unit, number))
            {
                var tab = new SKRect(plate.Right - 14, plate.Top + 5, plate.Right + strengthWidth, plate.Bottom - 5);
                Draw.Plate(Palette.Ink900, 14, 0, shadow: false).PaintOn(canvas, tab);
                var text = new SKRect(plate.Right + 8, tab.Top, tab.Right - 10, tab.Bottom);
                Lettering.Paint(canvas, text with { Bottom = tab.Top + 30 }, unit, 24, Palette.TextOnDark.WithAlpha(0.85f));
                Lettering.Paint(canvas, text with { Top = tab.Top + 28 }, number, 38, Palette.TextOnDark);
            }
            Draw.Plate(Palette.Flare500, 18, 5).PaintOn(canvas, plate);
            Lettering.Paint(canvas, new(plate.Left + 18, plate.Top + 4, plate.Right - 18, plate.Top + 52), name, 38, isChosen ? Palette.Turf300 : Palette.TextOnDark);
            Lettering.Paint(canvas, new(plate.Left + 18, plate.Top + 48, plate.Right - 18, plate.Bottom - 4), award, 28, Palette.TextOnDark.WithAlpha(0.85f));
            canvas.Restore();
        });
    }

    /// <summary>Where something can be dragged to.</summary>
    /// <param name="degrees">Clockwise from up.</param>
    public static Picture Arrow(float degrees, bool hasRim = true) => SkiaPictures.Draw(new(76, 76), (canvas, area) =>
    {
        var (middle, radius) = (area.Middle(), area.Width * 0.4f);
        // The corners lie 120 degrees apart, the first of them in the wanted direction: 90 gives
        // 90, 210 and 330.
        using var shape = Strokes.Polygon(3, i => Strokes.On(middle, radius, degrees + i * 120));
        // The line goes under the filling, so only its outer half remains as a rim: about 6 of the
        // 12 units at a width of 76.
        if (hasRim) canvas.Line(shape, area.Width * 0.16f, Palette.Ink900);
        else canvas.Line(shape, area.Width * 0.06f, Palette.Ink950.WithAlpha(0.3f));
        canvas.Fill(shape, Palette.Chalk0);
    });

    /// <summary>A country's flag or a position on a disc.</summary>
    public static Picture OnDisc(Picture picture) => SkiaPictures.Draw(new(52, 52), (canvas, area) =>
    {
        var (middle, radius) = (area.Middle(), area.Width / 2);
        canvas.FillCircle(middle, radius, Palette.Chalk0);
        // Leaves a white rim of 14% of the radius, about 3.6 units, around the clipped picture.
        using var inner = new SKRoundRect(area.Inset(radius * 0.14f), radius);
        canvas.Save();
        canvas.ClipRoundRect(inner, antialias: true);
        // The larger scale makes the picture cover the whole disc instead of fitting into it. A
        // flag of 90 by 60 becomes 78 by 52 and loses at least 13 units on the left and on the
        // right.
        var scale = MathF.Max(area.Width / picture.Width, area.Height / picture.Height);
        picture.PaintOn(canvas, SKRect.Create(middle.X - picture.Width * scale / 2, middle.Y - picture.Height * scale / 2, picture.Width * scale, picture.Height * scale));
        canvas.Restore();
    });

    /// <summary>A booster with the number of check-ins that it has left.</summary>
    public static Picture Booster(Picture booster, int left) => SkiaPictures.Draw(new(52, 52), (canvas, area) =>
    {
        booster.PaintOn(canvas, area);
        var count = new SKRect(area.MidX - 2, area.MidY + 4, area.Right + 6, area.Bottom + 4);
        canvas.Fill(count, 9, Palette.Ink900);
        Lettering.Paint(canvas, count.Inset(3), left.ToString(), 20, Palette.TextOnDark);
    });

    static void PaintName(SKCanvas canvas, SKRect area, string name)
    {
        canvas.Save();
        canvas.LeanAbout(area);
        canvas.Fill(area.Moved(0, 4), 12, Palette.Ink950.WithAlpha(0.18f));
        canvas.Fill(area, 12, Palette.Chalk0);
        // The lean ends here, so that only the strip leans and the letters stay upright.
        canvas.Restore();
        Lettering.Paint(canvas, new(area.Left + 28, area.Top, area.Right - 14, area.Bottom), name, 38, ink, align: -1);
    }

    static void PaintNumber(SKCanvas canvas, SKRect area, string number, POWER_TYPE_FLAG powers)
    {
        canvas.Save();
        canvas.LeanAbout(area);
        canvas.Fill(area.Inset(-5).Moved(0, 4), 21, Palette.Ink950.WithAlpha(0.22f));
        // The rim is 5 units larger on each side, and so is its corner radius, 21 against 16; that
        // keeps it equally wide round the corners.
        canvas.Fill(area.Inset(-5), 21, Palette.Chalk0);
        canvas.Fill(area, 16, Palette.Stadium(powers));
        canvas.Restore();
        // Dark letters are for yellow alone; yellow together with another power gets light ones.
        Lettering.Paint(canvas, area.Inset(6), number, 46, powers == POWER_TYPE_FLAG.Yellow ? ink : Palette.TextOnDark);
    }
}
