using Kiln;
using SkiaSharp;

namespace Vesk.Content;

public enum ButtonKind
{
    /// <summary>The main action of a screen.</summary>
    Primary,
    Secondary,

    /// <summary>A secondary action inside a row.</summary>
    Row,

    /// <summary>Gives something away for good.</summary>
    Danger,
    Disabled
}

public enum ButtonSize
{
    Large,
    Medium,
    Small
}

public enum RoundButtonKind
{
    /// <summary>White with an icon in ink: close and tools.</summary>
    Light,

    /// <summary>Over pictures, with a white line.</summary>
    Dark,

    /// <summary>The main menu.</summary>
    Turf,
    Disabled
}

public static partial class Draw
{
    /// <summary>
    /// The face of a button on its lip. The lip takes up the bottom of the rectangle, so centre a label on what <see cref="LipOf"/>
    /// leaves; while held, the face is lower by that much.
    /// </summary>
    /// <param name="shadow">Leave it out on the white cards of a list.</param>
    public static Picture Button(ButtonKind kind, ButtonSize size = ButtonSize.Large, bool held = false, bool shadow = true)
    {
        var style = shadow ? ButtonStyle.Of(kind) : ButtonStyle.Of(kind) with { Casts = false };
        var (height, lip) = (HeightOf(size), LipOf(size));
        var radius = Tokens.Number($"radius.button{SizeName(size)}");
        return Keep((kind, size, held, shadow), height * 2, height, Shadow.Button.Reach + LeanRoom, (canvas, area) => PaintButton(canvas, area, radius, lip, style, held));
    }

    /// <summary>A tall plate with an icon over its name, or with a picture in its upper part.</summary>
    public static Picture MenuTile(bool held = false) => Keep(held, 100, 100, Shadow.Button.Reach + LeanRoom, (canvas, area) => PaintButton(canvas, area, 30, 10, ButtonStyle.Tile, held));

    /// <summary>The same plate with a picture in its upper 250.</summary>
    public static Picture MenuTile(Picture picture, bool held = false) => Make(480, 344, Shadow.Button.Reach + LeanRoom, (canvas, area) =>
    {
        PaintButton(canvas, area, 30, 10, ButtonStyle.Tile, held);
        var part = SKRect.Create(area.Left, area.Top + (held ? 10 : 0), area.Width, MathF.Min(250, area.Height));
        canvas.Save();
        canvas.LeanAbout(area);
        using var edge = TopRounded(part, 30);
        canvas.ClipRoundRect(edge, antialias: true);
        // The frame leans, what it shows doesn't.
        canvas.Translate(0, area.MidY);
        canvas.Skew(Strokes.Lean, 0);
        canvas.Translate(0, -area.MidY);
        var over = area.Height * Strokes.Lean / 2;
        picture.PaintOn(canvas, new(part.Left - over, part.Top, part.Right + over, part.Bottom));
        canvas.Restore();
    });

    /// <summary>The height of buttons of this size, including their lip.</summary>
    public static float HeightOf(ButtonSize size) => Tokens.Number($"control.button.{SizeName(size)}.height");

    /// <summary>How thick the edge below the face is.</summary>
    public static float LipOf(ButtonSize size) => Tokens.Number($"control.button.{SizeName(size)}.lip");

    /// <summary>The colour of a button's label and icon.</summary>
    public static Color TextOn(ButtonKind kind) => ButtonStyle.Of(kind).Text;

    public static Picture RoundButton(RoundButtonKind kind = RoundButtonKind.Light, bool held = false) => Keep((kind, held), 112, 112, Shadow.Button.Reach, (canvas, area) =>
    {
        var (middle, radius) = (area.Middle(), MathF.Min(area.Width, area.Height) / 2);
        if (kind != RoundButtonKind.Disabled && !held) Shadow.Button.PaintBelow(canvas, Strokes.Around(middle, radius), radius);
        var shade = held ? 0.93f : 1;
        switch (kind)
        {
            case RoundButtonKind.Light:
                canvas.FillCircle(middle, radius, Fill.Down(Palette.Chalk0.Times(shade), Palette.Chalk50.Times(shade)));
                break;
            case RoundButtonKind.Dark:
                canvas.FillCircle(middle, radius, held ? Palette.Ink900 : Palette.Ink800);
                // Without this line it would be lost over a town at night.
                canvas.RingCircle(middle, radius, 5, Color.White.WithAlpha(0.85f));
                break;
            case RoundButtonKind.Turf:
                canvas.FillCircle(middle, radius, Palette.Chalk0);
                canvas.FillCircle(middle, radius * 0.94f, Fill.Down(ButtonStyle.Primary.Top.Times(shade), ButtonStyle.Primary.Bottom.Times(shade)));
                break;
            default:
                canvas.FillCircle(middle, radius, Palette.DisabledFace);
                break;
        }
    });

    /// <summary>One of the plates of a tab bar. On dark pages the chosen one is turf and the others have none.</summary>
    public static Picture Tab(bool chosen, bool onDark = false) => Keep((chosen, onDark), 300, 104, LeanRoom, (canvas, area) =>
    {
        if (onDark && !chosen) return;
        canvas.Save();
        canvas.LeanAbout(area);
        canvas.Fill(area, 24, (chosen, onDark) switch
        {
            (true, true) => Fill.Down(ButtonStyle.Primary.Top, ButtonStyle.Primary.Bottom),
            (true, false) => Palette.Ink800,
            _ => Palette.Chalk100
        });
        canvas.Restore();
    });

    public static Color TextOnTab(bool chosen, bool onDark = false) => (chosen, onDark) switch
    {
        (true, true) => Palette.TextOnTurf,
        (true, false) => Palette.TextOnDark,
        (false, true) => Palette.TextOnDarkSecond,
        _ => Palette.TextOnLightSecond
    };

    static void PaintButton(SKCanvas canvas, SKRect area, float radius, float lip, ButtonStyle style, bool held)
    {
        canvas.Save();
        canvas.LeanAbout(area);
        var face = area;
        if (held) face.Top += lip;
        else
        {
            if (style.Casts) Shadow.Button.PaintBelow(canvas, area, radius);
            canvas.Fill(area, radius, style.Lip);
            face.Bottom -= lip;
        }
        canvas.Fill(face, radius, held ? Fill.Down(style.Top.Times(0.93f), style.Bottom.Times(0.93f)) : Fill.Down(style.Top, style.Bottom));
        if (style.Shine is { } shine && !held) PaintShine(canvas, face, radius, shine);
        canvas.Restore();
    }

    /// <summary>Light on the upper edge: what a copy of the face, three units lower, leaves uncovered.</summary>
    static void PaintShine(SKCanvas canvas, SKRect face, float radius, Color shine)
    {
        using var outer = new SKRoundRect(face, radius);
        using var inner = new SKRoundRect(new(face.Left, face.Top + 3, face.Right, face.Bottom), radius);
        using var paint = new SKPaint { IsAntialias = true, Color = shine.ToSk() };
        canvas.DrawRoundRectDifference(outer, inner, paint);
    }

    static string SizeName(ButtonSize size) => size switch
    {
        ButtonSize.Large => "L",
        ButtonSize.Medium => "M",
        _ => "S"
    };

    static Color Times(this Color color, float shade) => new(color.R * shade, color.G * shade, color.B * shade, color.A);

    sealed record ButtonStyle(Color Top, Color Bottom, Color Lip, Color Text, Color? Shine, bool Casts = true)
    {
        public static readonly ButtonStyle Primary = Read("primary");
        static readonly ButtonStyle secondary = Read("secondary");
        static readonly ButtonStyle danger = Read("danger");
        static readonly ButtonStyle disabled = Read("disabled") with { Casts = false };
        static readonly ButtonStyle row = secondary with { Top = Color.Hex("F4F8F6"), Bottom = Palette.Chalk100, Casts = false };

        public static readonly ButtonStyle Tile = secondary with { Lip = Color.Hex("93A89F") };

        public static ButtonStyle Of(ButtonKind kind) => kind switch
        {
            ButtonKind.Primary => Primary,
            ButtonKind.Secondary => secondary,
            ButtonKind.Row => row,
            ButtonKind.Danger => danger,
            _ => disabled
        };

        static ButtonStyle Read(string name)
        {
            var path = "control.button." + name;
            var face = Tokens.Colors(path + ".face");
            Color? shine = Tokens.At(path).TryGetProperty("shine", out var text) ? Tokens.ToColor(text.GetString()!) : null;
            return new(face[0], face[1], Tokens.Color(path + ".lip"), Tokens.Color(path + ".text"), shine);
        }
    }
}
