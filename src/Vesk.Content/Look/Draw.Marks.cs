using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

public static partial class Draw
{
    /// <summary>The sign of an energy, which always goes with its colour: triangle, diamond, ring.</summary>
    public static Picture Mark(POWER_TYPE power, bool onDark = false, float size = 36)
    {
        var colors = Palette.Energy(power);
        return Keep((power, onDark, size), size, size, 0, (canvas, area) => PaintMark(canvas, area, power, onDark ? colors.MarkOnDark : colors.Base));
    }

    /// <summary>The leaning letter plate of a rank. It is as wide as its letters need.</summary>
    public static Picture Rank(ABILITY_ID rank, float height = 60)
    {
        var text = rank is ABILITY_ID.None ? "–" : rank.ToString();
        return LetterPlate(text, height, 0.7f, Palette.Rank(rank), Palette.TextOnRank(rank), Color.White.WithAlpha(0.55f));
    }

    /// <summary>Which of several pages is open: a white plate among pale dots.</summary>
    public static Picture Dots(int chosen, int count) => Keep((chosen, count), count * 40 + 20, 20, 0, (canvas, area) =>
    {
        var x = area.MidX - count * 20;
        for (var i = 0; i < count; i++)
        {
            var width = i == chosen ? 40 : 20;
            canvas.Fill(new SKRect(x, area.Top, x + width, area.Bottom), 10, Palette.Chalk0.WithAlpha(i == chosen ? 1 : 0.4f));
            x += width + 20;
        }
    });

    /// <summary>Better, equal or worse than something else.</summary>
    /// <param name="sign">Above, at or below 0.</param>
    /// <param name="color">The arrow's colour, if it means neither good nor bad.</param>
    public static Picture Compared(int sign, bool onDark = false, Color? color = null) => Keep((Math.Sign(sign), onDark, color), 32, 32, 0, (canvas, area) =>
    {
        if (sign == 0)
        {
            var grey = onDark ? Palette.Chalk300 : Palette.TextOnLightSecond;
            canvas.Fill(new SKRect(area.Left + 2, area.MidY - 9, area.Right - 2, area.MidY - 3), 3, grey);
            canvas.Fill(new SKRect(area.Left + 2, area.MidY + 3, area.Right - 2, area.MidY + 9), 3, grey);
            return;
        }
        var (tip, foot) = sign > 0 ? (area.Top + 4, area.Bottom - 4) : (area.Bottom - 4, area.Top + 4);
        using var builder = new SKPathBuilder();
        builder.AddPoly([new(area.MidX, tip), new(area.Right - 1, foot), new(area.Left + 1, foot)], close: true);
        using var path = builder.Detach();
        canvas.Fill(path, color ?? (sign > 0 ? onDark ? Palette.Turf400 : Palette.Turf500 : onDark ? Palette.Flare300 : Palette.Flare500));
    });

    /// <summary>The ring on the grass in which somebody waits.</summary>
    public static Picture OwnRing(POWER_TYPE power) => Keep(power, 56, 34, 0, (canvas, area) =>
    {
        canvas.Save();
        canvas.Translate(area.MidX, area.MidY);
        canvas.Scale(1, area.Height / area.Width);
        canvas.RingCircle(new(0, 0), area.Width / 2, area.Width * 0.17f, Palette.Energy(power).Base);
        canvas.Restore();
    });

    /// <summary>The leaning letter plate of a position, in the colour of its part of the team.</summary>
    /// <param name="letters">What the position is called in the game's language; its English letters if left out.</param>
    public static Picture Position(POSITION_ID position, string? letters = null, float height = 52) =>
        LetterPlate(letters ?? position.ToString(), height, 0.72f, Palette.Position(position), Palette.TextOnDark, Palette.Chalk0);

    /// <summary>A picture with a lettered plate in its lower left corner, which tells it apart from others of its kind.</summary>
    public static Picture Marked(Picture thing, string letters, Color ground) => Keep((thing, letters, ground), thing.Width, thing.Height, thing.Overhang + LeanRoom, (canvas, area) =>
    {
        const float textSize = 0.72f;
        thing.PaintOn(canvas, area);
        var height = area.Height * 0.3f;
        var width = MathF.Min(area.Width, MathF.Max(height * 0.98f, Lettering.Measure(letters, height * textSize) + height * 0.56f));
        PaintLetterPlate(canvas, SKRect.Create(area.Left, area.Bottom - height, width, height), letters, textSize, ground, Palette.TextOnDark, Palette.Chalk0);
    });

    /// <summary>A position as a disc on a pitch.</summary>
    public static Picture PositionDisc(POSITION_ID position, string? letters = null, DiscState state = DiscState.Chosen) => Keep((position, letters, state), 132, 132, Shadow.Card.Reach, (canvas, area) =>
        PaintPositionDisc(canvas, area, position, letters ?? position.ToString(), state));

    /// <summary>The same in a ring that fills as the position is learned; for dark pages.</summary>
    /// <param name="share">From 0 to 1.</param>
    public static Picture PositionInTraining(POSITION_ID position, string letters, float share) => Make(512, 512, 0, (canvas, area) =>
    {
        PaintRing(canvas, area.Middle(), area.Width / 2, area.Width * 0.07f, share, Palette.Turf500, Palette.TrackOnDark);
        PaintPositionDisc(canvas, area.Inset(area.Width * 0.11f), position, letters, DiscState.Chosen);
    });

    /// <summary>Gold with a star if it is paid for, silver if it is earned.</summary>
    public static Picture Coin(bool paid, float size = 60) => Art(paid ? "coin-paid" : "coin-free", size);

    /// <summary>A round sign with an icon, such as a tick on what is done or a lock on what isn't open.</summary>
    public static Picture Disc(string icon, Fill fill, Color line, float ring = 5, Color? ringColor = null) => Keep((icon, fill, line, ring, ringColor), 72, 72, Shadow.Card.Reach, (canvas, area) =>
    {
        var (middle, radius) = (area.Middle(), area.Width / 2);
        Shadow.Card.PaintBelow(canvas, area, radius);
        if (ring > 0) canvas.FillCircle(middle, radius, ringColor ?? Palette.Chalk0);
        canvas.FillCircle(middle, radius - ring, fill);
        PaintIcon(canvas, area.Inset(area.Width * 0.2f), icon, line, line);
    });

    /// <summary>The state of something that can be earned: a tick in matching colours.</summary>
    public static Picture Tick(TickState state) => state switch
    {
        TickState.Received => Disc("check", Palette.Turf600, Palette.Chalk0),
        TickState.Ready => Disc("check", Palette.Flare500, Palette.Chalk0),
        TickState.Learned => Disc("check", Palette.Ink800, Palette.Turf300, 0),
        _ => Disc("check", Palette.Chalk100, Palette.Chalk300, 0)
    };

    /// <summary>As many stars as the rank of an award, in its colour; the fifth rank has a colour for each.</summary>
    public static Picture AwardStars(int rank, float size = 44)
    {
        rank = Math.Clamp(rank, 1, 5);
        var colors = rank == 5 ? topAward : [.. Enumerable.Repeat(awards[rank - 1], rank)];
        return Keep((rank, size), rank * size * 1.25f - size * 0.25f, size, 0, (canvas, area) =>
        {
            for (var i = 0; i < rank; i++)
                PaintIcon(canvas, SKRect.Create(area.Left + i * area.Height * 1.25f, area.Top, area.Height, area.Height), "star", colors[i], colors[i]);
        });
    }

    /// <summary>The middle of a flag in a white ring.</summary>
    public static Picture FlagDisc(Picture flag) => Make(256, 256, 0, (canvas, area) =>
    {
        canvas.FillCircle(area.Middle(), area.Width / 2, Palette.Chalk0);
        using var edge = new SKRoundRect(area.Inset(area.Width * 0.05f), area.Width / 2);
        canvas.Save();
        canvas.ClipRoundRect(edge, antialias: true);
        flag.PaintOn(canvas, SKRect.Create(area.MidX - area.Height * 0.78f, area.Top - area.Height * 0.02f, area.Height * 1.56f, area.Height * 1.04f));
        canvas.Restore();
    });

    /// <summary>The opacity of the silhouette of somebody who isn't there, or not yet.</summary>
    public const float HeadAlpha = 0.16f;

    /// <summary>A silhouette shown until somebody's portrait is ready.</summary>
    /// <param name="alpha">Higher where the image that shows it is pale itself.</param>
    public static Picture HeadOutline(float alpha = HeadAlpha) => Outline(alpha, 100,
        "M50 19.5C66 19.5 74.5 30 74.5 44C74.5 60 65 74.5 50 74.5C35 74.5 25.5 60 25.5 44C25.5 30 34 19.5 50 19.5ZM50 75.5C74 75.5 88 86 88 104H12C12 86 26 75.5 50 75.5Z");

    /// <summary>The same from head to foot.</summary>
    public static Picture BodyOutline() => Outline(HeadAlpha, 200,
        "M50 12C58.5 12 62.5 18 62.5 26C62.5 35 57.5 42 50 42C42.5 42 37.5 35 37.5 26C37.5 18 41.5 12 50 12ZM41 45H59C67 45 71 49 73 56L81 94C82.5 100 76 103 73.5 97L66 72L67 104L66 186C66 192 55 192 54.5 186L52 118H48L45.5 186C45 192 34 192 34 186L33 104L34 72L26.5 97C24 103 17.5 100 19 94L27 56C29 49 33 45 41 45Z");

    static Picture Outline(float alpha, float height, string path) => Keep((alpha, height, path), 100, height, 0, (canvas, area) =>
    {
        canvas.Save();
        canvas.ClipRect(area);
        canvas.Fit(area, 100, height);
        using var shape = SKPath.ParseSvgPathData(path);
        canvas.Fill(shape, Palette.Ink900.WithAlpha(alpha));
        canvas.Restore();
    });

    /// <summary>A portrait in a circle on a pale ground. Without a portrait only the ground shows.</summary>
    /// <param name="ring">White if left out: turf for the user, violet for an opponent, a rank's colour for a footballer.</param>
    public static Picture Face(Picture? portrait, Fill? ring = null, Fill? ground = null) => Make(160, 160, 0, (canvas, area) =>
    {
        var (middle, radius) = (area.Middle(), area.Width / 2);
        var width = area.Width * 0.05f;
        canvas.FillCircle(middle, radius, ring ?? Palette.Chalk0);
        canvas.FillCircle(middle, radius - width, ground ?? PaleGround);
        if (portrait == null) return;
        using var circle = new SKPathBuilder();
        circle.AddCircle(middle.X, middle.Y, radius - width, SKPathDirection.Clockwise);
        using var inside = circle.Detach();
        canvas.Save();
        canvas.ClipPath(inside, antialias: true);
        portrait.PaintOn(canvas, area.Inset(area.Width * 0.02f).Moved(0, area.Height * 0.03f));
        canvas.Restore();
    });

    /// <summary>A portrait on a tile like those of items.</summary>
    public static Picture FaceTile(Picture? portrait) => Make(160, 160, 0, (canvas, area) =>
    {
        var radius = area.Width * 0.145f;
        canvas.Fill(area, radius, ItemLook.Common);
        if (portrait == null) return;
        using var tile = new SKRoundRect(area, radius);
        canvas.Save();
        canvas.ClipRoundRect(tile, antialias: true);
        portrait.PaintOn(canvas, area.Inset(area.Width * 0.02f).Moved(0, area.Height * 0.03f));
        canvas.Restore();
    });

    /// <summary>Busts side by side on a mown ground, the middle ones in front: for the friend players' menu tile and album banners.</summary>
    public static Picture Group(IReadOnlyList<Picture> busts, Fill? ground = null) => Make(480, 250, 0, (canvas, area) =>
    {
        canvas.Save();
        canvas.ClipRect(area);
        canvas.Fill(area, 0, ground ?? Fill.Down(Color.Hex("D9F3E5"), Color.Hex("8FDDB9")));
        PaintStripes(canvas, area, 0.07f, 90);
        var size = area.Height * 0.94f;
        var step = area.Width / (busts.Count + 0.1f);
        var middle = (busts.Count - 1) / 2f;
        foreach (var i in Enumerable.Range(0, busts.Count).OrderByDescending(i => MathF.Abs(i - middle)))
        {
            var own = size * (busts.Count > 3 ? 1 : 1.08f - 0.14f * MathF.Abs(i - middle));
            busts[i].PaintOn(canvas, SKRect.Create(area.MidX + (i - middle) * step - own / 2, area.Bottom - own * 0.98f, own, own));
        }
        canvas.Restore();
    });

    /// <summary>A colour to choose, round with a white edge; the chosen one wears a turf ring.</summary>
    public static Picture Swatch(Color color, bool chosen = false) => Keep((color, chosen), 84, 84, Shadow.Card.Reach + 12, (canvas, area) =>
    {
        var (middle, radius) = (area.Middle(), area.Width / 2);
        if (chosen) canvas.FillCircle(middle, radius + 12, Palette.Turf500);
        else Shadow.Card.PaintBelow(canvas, area, radius);
        canvas.FillCircle(middle, chosen ? radius + 5 : radius, Palette.Chalk0);
        canvas.FillCircle(middle, radius - 5, color);
        canvas.RingCircle(middle, radius - 5, 2, Palette.TextOnLight.WithAlpha(0.12f));
    });

    /// <summary>Behind portraits.</summary>
    public static Fill PaleGround { get; } = Fill.Down(Color.Hex("C9EBDA"), Color.Hex("8FD3B4"));

    /// <summary>Behind the portrait of an opponent.</summary>
    public static Fill RivalGround { get; } = Fill.Down(Color.Hex("D9CCFF"), Color.Hex("A58BF2"));

    /// <summary>Behind the portrait of somebody special.</summary>
    public static Fill GoldGround { get; } = Fill.Down(Color.Hex("FFF0C4"), Color.Hex("FFD05A"));

    static readonly Color[] awards = [Color.Hex("567584"), Color.Hex("A85F2C"), Color.Hex("8EA1AB"), Color.Hex("E0A21A")];
    static readonly Color[] topAward = [Color.Hex("0A8050"), Color.Hex("1672A8"), Color.Hex("3F58F2"), Color.Hex("7A3BF0"), Color.Hex("D21F6E")];

    /// <summary>One of the drawings, in its own colours.</summary>
    internal static Picture Art(string drawing, float size) => Keep((drawing, size), size, size, 0, (canvas, area) => Drawing.Get(drawing).Paint(canvas, area));

    internal static void PaintMark(SKCanvas canvas, SKRect area, POWER_TYPE power, Color color)
    {
        if (marks.TryGetValue(power, out var mark) == false) return;
        canvas.Save();
        canvas.Fit(area, IconGrid, IconGrid);
        canvas.Fill(mark, color);
        canvas.Restore();
    }

    internal static void PaintPositionDisc(SKCanvas canvas, SKRect area, POSITION_ID position, string letters, DiscState state)
    {
        var (middle, radius) = (area.Middle(), MathF.Min(area.Width, area.Height) / 2);
        var color = Palette.Position(position);
        var (face, edge, text) = state switch
        {
            DiscState.Chosen => (Fill.Down(Color.Lerp(color, Color.White, 0.12f), color), Palette.Chalk0, Palette.TextOnDark),
            DiscState.Available => (Color.Hex("15764B"), Color.Hex("5FBF92"), Color.Hex("B5E3CB")),
            DiscState.Waiting => (Palette.Ink800, Color.White.WithAlpha(0.35f), Palette.Chalk200),
            _ => ((Fill)Palette.DisabledFace, Palette.DisabledEdge, Palette.TextDisabled)
        };
        if (state == DiscState.Chosen) Shadow.Card.PaintBelow(canvas, area, radius);
        canvas.FillCircle(middle, radius, edge);
        canvas.FillCircle(middle, radius * (state == DiscState.Chosen ? 0.93f : 0.955f), face);
        Lettering.Paint(canvas, area.Inset(radius * 0.28f), letters, radius * 0.78f, text);
    }

    static Picture LetterPlate(string text, float height, float textSize, Fill fill, Color textColor, Color edge)
    {
        var width = MathF.Max(height * 0.98f, Lettering.Measure(text, height * textSize) + height * 0.56f);
        return Keep((text, height, textSize, fill, textColor, edge), width, height, LeanRoom, (canvas, area) => PaintLetterPlate(canvas, area, text, textSize, fill, textColor, edge));
    }

    internal static void PaintLetterPlate(SKCanvas canvas, SKRect area, string text, float textSize, Fill fill, Color textColor, Color edge)
    {
        var radius = area.Height * 0.24f;
        canvas.Save();
        canvas.LeanAbout(area);
        PaintPlate(canvas, area, radius, fill, area.Height * 0.055f, edge);
        canvas.Restore();
        Lettering.Paint(canvas, area.Inset(area.Height * 0.12f), text, area.Height * textSize, textColor);
    }

    static readonly Dictionary<POWER_TYPE, SKPath> marks = new()
    {
        [POWER_TYPE.Red] = ReadMark("red"),
        [POWER_TYPE.Blue] = ReadMark("blue"),
        [POWER_TYPE.Yellow] = ReadMark("yellow")
    };

    static SKPath ReadMark(string name)
    {
        var path = SKPath.ParseSvgPathData(Tokens.Text("mark." + name));
        path.FillType = SKPathFillType.EvenOdd;
        return path;
    }
}

public enum DiscState
{
    Chosen,

    /// <summary>Can be opened.</summary>
    Available,

    /// <summary>Not reached yet, on a board of missions.</summary>
    Waiting,
    Locked
}

public enum TickState
{
    Received,

    /// <summary>A reward waits.</summary>
    Ready,
    Learned,
    NotYet
}
