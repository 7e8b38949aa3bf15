namespace Vesk;

/// <summary>Variants of the text styles.</summary>
public static class TextStyling
{
    public static TextStyle Left(this TextStyle style) => style with { Align = TextAlign.Left };

    public static TextStyle Centered(this TextStyle style) => style with { Align = TextAlign.Center };

    public static TextStyle Right(this TextStyle style) => style with { Align = TextAlign.Right };

    /// <summary>For names: what doesn't fit at four fifths of its size ends with an ellipsis.</summary>
    public static TextStyle InOneLine(this TextStyle style) => style with { Wraps = false, MaxLines = 1, MinSize = MathF.Max(TextStyles.Smallest, style.Size * 0.8f) };

    /// <summary>For numbers that run or count: nothing jitters.</summary>
    public static TextStyle FixedDigits(this TextStyle style) => style with { DigitWidth = TextStyles.DigitCell };
}
