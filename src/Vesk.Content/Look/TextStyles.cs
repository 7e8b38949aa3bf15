using Kiln;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>
/// Text styles. Headings, names, numbers and buttons use Display, sentences use Text. Styles that lean do so in every script. Vary them
/// with <c>with</c>, but keep to these sizes.
/// </summary>
public static class TextStyles
{
    /// <summary>The names of the fonts in the engine; "Regular" and "Bold" are the two weights of Text.</summary>
    public const string Display = "Display", Regular = "Regular", Bold = "Bold";

    static readonly float lean = Tokens.Number("font.skewX") * -1;

    /// <summary>For numbers that run or count, with <c>DigitWidth</c>: every digit gets a cell of the same width, so nothing jitters.</summary>
    public static float DigitCell { get; } = Tokens.Number("font.digitCellEm");

    /// <summary>Large numbers, from the one that a screen is about down to those on plates.</summary>
    public static TextStyle NumberXL { get; } = Leaning("numberXL");
    public static TextStyle NumberL { get; } = Leaning("numberL");
    public static TextStyle NumberM { get; } = Leaning("numberM");

    /// <summary>The name of a screen.</summary>
    public static TextStyle Title { get; } = InTwoLines(Leaning("title")) with { Align = TextAlign.Left };

    /// <summary>The name of a dialog or a person.</summary>
    public static TextStyle Heading { get; } = InTwoLines(Leaning("heading"));

    /// <summary>The heading of a part of a page, after a sash.</summary>
    public static TextStyle Section { get; } = Leaning("section") with { Align = TextAlign.Left };

    public static TextStyle ButtonL { get; } = InTwoLines(Leaning("buttonL"));
    public static TextStyle ButtonM { get; } = InTwoLines(Leaning("buttonM"));
    public static TextStyle ButtonS { get; } = InTwoLines(Leaning("buttonS"));

    /// <summary>Names in lists. Upright, like tabs.</summary>
    public static TextStyle Row { get; } = Upright("row") with { Align = TextAlign.Left };
    public static TextStyle Tab { get; } = Upright("buttonM");
    public static TextStyle Chip { get; } = Upright("chip");

    /// <summary>Sentences in dialogs.</summary>
    public static TextStyle BodyL { get; } = Running("bodyL") with { Align = TextAlign.Center };
    public static TextStyle Body { get; } = Running("body");

    /// <summary>Second lines. Nothing readable is smaller than <see cref="Smallest"/>.</summary>
    public static TextStyle Caption { get; } = Running("caption");

    public static float Smallest { get; } = Size("min");

    /// <summary>The style of a button's label.</summary>
    public static TextStyle For(ButtonSize size) => size switch
    {
        ButtonSize.Large => ButtonL,
        ButtonSize.Medium => ButtonM,
        _ => ButtonS
    };

    internal static void AddFonts()
    {
        string File(string name) => Path.Combine(GameData.Installed.Folder, "look", "fonts", name + ".ttf");
        var (display, text, eastAsian) = (Tokens.Number("font.lineHeight.display"), Tokens.Number("font.lineHeight.text"), Tokens.Number("font.lineHeight.cjk"));
        // Comes before the East Asian files: some of them have a ball too, but a black one.
        var emoji = new FontFallback(File("Emoji"));
        FontFallback[] bold = [emoji, new(File("Japanese-Bold")), new(File("ChineseTraditional-Bold"), "zh")];
        FontFallback[] regular = [emoji, new(File("Japanese-Regular")), new(File("ChineseTraditional-Regular"), "zh")];
        Fonts.Add(Regular, File("Text-Regular"), text, eastAsian, regular).Bold = Fonts.Add(Bold, File("Text-Bold"), text, eastAsian, bold);
        Fonts.Add(Display, File("Display"), display, eastAsian, bold);
    }

    static TextStyle Leaning(string size) => Upright(size) with { Lean = lean };

    /// <summary>A label that is too long shrinks to four fifths before anything else happens.</summary>
    static TextStyle Upright(string size) => new(Display, Size(size)) { Align = TextAlign.Center, MinSize = Size(size) * 0.8f };

    static TextStyle InTwoLines(TextStyle style) => style with { Wraps = true, ShrinksFirst = true, MaxLines = 2 };

    static TextStyle Running(string size) => new(Regular, Size(size)) { Wraps = true };

    static float Size(string name) => Tokens.Number("font.size." + name);
}
