/*
 * Paints energy cards, special skills and the tile before a skill's name. Each public method hands
 * a painting callback to Keep, with a key that holds every argument the callback reads; an
 * argument added to the painting belongs in the key too. The callbacks paint from back to front,
 * and the tables further down give the colours that depend on the energy.
 */
using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

public static partial class Draw
{
    /// <summary>An energy card with its level as arcs around it and, from the second level on, as a number.</summary>
    public static Picture EnergyCard(POWER_TYPE power, int level, CardState state = CardState.Ready) => Keep((power, level, state), 256, 256, state == CardState.Held ? 140 : 0, (canvas, area) =>
    {
        var (middle, radius) = (area.Middle(), area.Width / 2);
        // A held card paints beyond its rectangle, so it alone asks for an overhang of 140. At a
        // width of 256 the radius is 128 and the pale rim reaches 135.7, with the glow below it.
        if (state == CardState.Held)
        {
            glows[power].PaintBelow(canvas, area, radius);
            canvas.FillCircle(middle, radius * 1.06f, Palette.Chalk0);
        }
        PaintEnergyCard(canvas, area, power, level);
        // A veil of 38 % leaves 62 % of the light.
        if (state == CardState.Dimmed) canvas.FillCircle(middle, radius, Palette.Ink950.WithAlpha(0.38f));
        // Painted after the veil, so that the number isn't darkened with the card; its plate gets
        // 0.8 of the light instead.
        if (level >= 2) PaintCardLevel(canvas, area, level, state == CardState.Dimmed ? 0.8f : 1);
    });

    /// <summary>A special skill: a disc in its energy's colour inside a ring that shows how much of it is learned.</summary>
    /// <param name="share">From 0 to 1.</param>
    /// <param name="mark">Leave the energy's sign out where a tab names the colour.</param>
    public static Picture Skill(SPECIAL_SKILL_TYPE type, POWER_TYPE power, ABILITY_ID rank, float share, SkillState state = SkillState.Learned, bool mark = true, bool onDark = false) =>
        Keep((type, power, rank, share, state, mark, onDark), 240, 240, 0, (canvas, area) =>
        {
            var (middle, d) = (area.Middle(), area.Width);
            // The layer fades the finished skill as one, so that overlapping discs don't show
            // through each other. It stays open until the Restore at the end, which needs the same
            // condition.
            if (state == SkillState.OutOfReach) Veil(canvas, area, 0.45f);
            PaintRing(canvas, middle, d / 2, d * 0.06f, share, Palette.Rank(rank), onDark ? Palette.TrackOnDark : Palette.Chalk100);
            // The ring's inner edge lies at 0.44 of the width and this disc ends at 0.39. At 240
            // that is 105.6 and 93.6, a gap of 12.
            PaintSkillDisc(canvas, Strokes.Around(middle, d * 0.39f), type, power, state == SkillState.Learned);
            if (mark)
            {
                var corner = new SKPoint(area.Right - d * 0.15f, area.Bottom - d * 0.15f);
                canvas.FillCircle(corner, d * 0.15f, Palette.Chalk0);
                PaintMark(canvas, Strokes.Around(corner, d * 0.09f), power, Palette.Energy(power).Base);
            }
            if (state == SkillState.OutOfReach) canvas.Restore();
        });

    /// <summary>The tile with an energy's sign before the name of a skill.</summary>
    public static Picture SkillPlate(POWER_TYPE power) => Keep(power, 72, 72, LeanRoom, (canvas, area) =>
    {
        var colors = Palette.Energy(power);
        canvas.Save();
        canvas.LeanAbout(area);
        canvas.Fill(area, area.Height * 0.26f, colors.Base);
        canvas.Restore();
        PaintMark(canvas, area.Inset(area.Width * 0.2f), power, colors.Text);
    });

    /// <summary>
    /// Character 6 of a part named "level-" plus a digit is that digit: level 2 paints level-1 and
    /// level-2 but not level-3. Parts with other names are always painted. Only one digit is read,
    /// and an energy other than blue or yellow gets the red card.
    /// </summary>
    internal static void PaintEnergyCard(SKCanvas canvas, SKRect area, POWER_TYPE power, int level) =>
        Drawing.Get("energy-" + (power switch { POWER_TYPE.Blue => "blue", POWER_TYPE.Yellow => "yellow", _ => "red" }))
            .Paint(canvas, area, default, part => !part.StartsWith("level-", StringComparison.Ordinal) || part[6] - '0' <= level);

    /// <summary>Paints a disc lit like the cards, with a pictogram.</summary>
    internal static void PaintSkillDisc(SKCanvas canvas, SKRect area, SPECIAL_SKILL_TYPE type, POWER_TYPE power, bool learned)
    {
        var (middle, radius, colors) = (area.Middle(), area.Width / 2, Palette.Energy(power));
        Color line;
        if (learned)
        {
            canvas.FillCircle(middle, radius, colors.Dark);
            canvas.FillCircle(middle, radius * 0.975f, Fill.Glow(0.36f, 0.3f, 0.78f, [colors.Light, colors.Base, Color.Lerp(colors.Base, colors.Dark, 0.75f)], [0, 0.45f, 1]));
            line = Palette.Chalk0;
        }
        else
        {
            canvas.FillCircle(middle, radius, colors.Light);
            canvas.FillCircle(middle, radius - area.Width * 0.02f, unlearned[power]);
            line = power == POWER_TYPE.Yellow ? colors.Dark : colors.Base;
        }
        // The enum member's name is also the icon's name, so the two must be renamed together, or
        // the question mark shows.
        PaintIcon(canvas, area.Inset(area.Width * 0.22f), type.ToString(), line, line);
    }

    static void PaintCardLevel(SKCanvas canvas, SKRect area, int level, float light)
    {
        var d = area.Width;
        var plate = SKRect.Create(area.Left + d * 0.61f, area.Top + d * 0.665f, d * 0.37f, d * 0.27f);
        canvas.Save();
        canvas.LeanAbout(plate);
        // The lean ends before the lettering, so it shapes the plate alone.
        canvas.Fill(plate, d * 0.045f, Palette.Chalk0.Times(light));
        canvas.Restore();
        Lettering.Paint(canvas, plate, level.ToString(), d * 0.235f, Palette.TextOnLight);
    }

    static void Veil(SKCanvas canvas, SKRect area, float alpha)
    {
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha((byte)(alpha * 255)) };
        canvas.SaveLayer(area, paint);
    }

    /// <summary>
    /// Read without a fallback: a new energy needs an entry here and in the table below, or
    /// painting throws.
    /// </summary>
    static readonly Dictionary<POWER_TYPE, Shadow> glows = new()
    {
        [POWER_TYPE.None] = new(0, 90, Palette.Chalk0.WithAlpha(0.5f)),
        [POWER_TYPE.Red] = new(0, 90, Palette.Red.Light),
        [POWER_TYPE.Blue] = new(0, 90, Palette.Blue.Light),
        [POWER_TYPE.Yellow] = new(0, 90, Palette.Yellow.Light)
    };

    static readonly Dictionary<POWER_TYPE, Color> unlearned = new()
    {
        [POWER_TYPE.None] = Palette.Chalk100,
        [POWER_TYPE.Red] = Color.Hex("FFE9E6"),
        [POWER_TYPE.Blue] = Color.Hex("E4EEFF"),
        [POWER_TYPE.Yellow] = Color.Hex("FFF4D1")
    };
}

public enum CardState
{
    Ready,
    Held,

    /// <summary>Another card is held that this one can't join.</summary>
    Dimmed
}

/// <summary>
/// Only Learned gets the lit disc. The other two share the pale one, and OutOfReach is faded as
/// well.
/// </summary>
public enum SkillState
{
    Learned,
    Learning,
    OutOfReach
}
