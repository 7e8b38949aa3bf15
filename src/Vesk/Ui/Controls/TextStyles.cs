using Kiln;

namespace Vesk;

/// <summary>How texts are set, by what they are for. What is too long shrinks to four fifths, then takes a second line.</summary>
public static class TextStyles
{
    static TextStyles() => GameFonts.Open();

    /// <summary>For numbers that run or count, with <c>DigitWidth</c>: each figure keeps a cell of its own, so that nothing jitters.</summary>
    public static float DigitCell => 0.51f;

    public static TextStyle NumberXL { get; } = Leaning(150);
    public static TextStyle NumberL { get; } = Leaning(118);
    public static TextStyle NumberM { get; } = Leaning(66);

    /// <summary>The name of a screen.</summary>
    public static TextStyle Title { get; } = InTwoLines(Leaning(84)) with { Align = TextAlign.Left };

    /// <summary>The name of a dialog or a person.</summary>
    public static TextStyle Heading { get; } = InTwoLines(Leaning(64));
    public static TextStyle Section { get; } = Leaning(52) with { Align = TextAlign.Left };

    public static TextStyle ButtonL { get; } = InTwoLines(Leaning(50));
    public static TextStyle ButtonM { get; } = InTwoLines(Leaning(42));
    public static TextStyle ButtonS { get; } = InTwoLines(Leaning(36));

    /// <summary>Names in lists. Upright, like tabs.</summary>
    public static TextStyle Row { get; } = Upright(44) with { Align = TextAlign.Left };
    public static TextStyle Tab { get; } = Upright(42);
    public static TextStyle Chip { get; } = Upright(38);

    /// <summary>Sentences in dialogs.</summary>
    public static TextStyle BodyL { get; } = new("Regular", 38) { Wraps = true, Align = TextAlign.Center };
    public static TextStyle Body { get; } = new("Regular", 34) { Wraps = true };

    /// <summary>Second lines. Nothing readable is smaller than <see cref="Smallest"/>.</summary>
    public static TextStyle Caption { get; } = new("Regular", 30) { Wraps = true };

    public static float Smallest => 28;

    static TextStyle Leaning(float size) => Upright(size) with { Lean = 0.14f };

    static TextStyle Upright(float size) => new("Display", size) { Align = TextAlign.Center, MinSize = size * 0.8f };

    static TextStyle InTwoLines(TextStyle style) => style with { Wraps = true, ShrinksFirst = true, MaxLines = 2 };
}
