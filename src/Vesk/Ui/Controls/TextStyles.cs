using Kiln;

namespace Vesk;

/// <summary>How texts are set, by what they are for. What is too long shrinks to 80 %, then takes a second line.</summary>
public static class TextStyles
{
    static TextStyles() => GameFonts.Open();

    /// <summary>The name of a screen.</summary>
    public static readonly TextStyle Title = Leaning(84);

    /// <summary>The head of a dialog.</summary>
    public static readonly TextStyle Heading = Leaning(64);
    public static readonly TextStyle Section = Leaning(52);
    public static readonly TextStyle ButtonLarge = Leaning(50) with { Align = TextAlign.Center };
    public static readonly TextStyle ButtonMedium = Leaning(42) with { Align = TextAlign.Center };
    public static readonly TextStyle ButtonSmall = Leaning(36) with { Align = TextAlign.Center };

    /// <summary>The one big number of a screen.</summary>
    public static readonly TextStyle NumberHuge = Leaning(150) with { Align = TextAlign.Center };
    public static readonly TextStyle NumberLarge = Leaning(118) with { Align = TextAlign.Center };
    public static readonly TextStyle Number = Leaning(66) with { Align = TextAlign.Center };

    /// <summary>Names in rows, and tabs.</summary>
    public static readonly TextStyle Row = Upright(44);
    public static readonly TextStyle Chip = Upright(38);

    /// <summary>Sentences in dialogs.</summary>
    public static readonly TextStyle BodyLarge = new("Regular", 38) { Wraps = true };
    public static readonly TextStyle Body = new("Regular", 34) { Wraps = true };
    public static readonly TextStyle BodyBold = Body with { Font = "Bold" };

    /// <summary>Second lines and hints: nothing is smaller than 28.</summary>
    public static readonly TextStyle Caption = new("Regular", 30) { Wraps = true, MinSize = 28 };

    /// <summary>In a single line: what doesn't fit at 80 % ends with an ellipsis.</summary>
    public static TextStyle InOneLine(this TextStyle style) => style with { Wraps = false, MaxLines = 1, MinSize = Smallest(style.Size) };

    /// <summary>For numbers that run: each digit has a cell of its own, so that nothing jitters.</summary>
    public static TextStyle Running(this TextStyle style) => style with { DigitWidth = 0.51f };

    public static TextStyle Centered(this TextStyle style) => style with { Align = TextAlign.Center };

    public static TextStyle ToTheRight(this TextStyle style) => style with { Align = TextAlign.Right };

    static TextStyle Leaning(float size) => Upright(size) with { Lean = 0.14f };

    static TextStyle Upright(float size) => new("Display", size) { Wraps = true, ShrinksFirst = true, MinSize = Smallest(size), MaxLines = 2 };

    static float Smallest(float size) => MathF.Max(28, size * 0.8f);
}
