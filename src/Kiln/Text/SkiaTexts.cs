using System.Numerics;

namespace Kiln;

/// <summary>Measures text for drawn pictures, laid out as in labels. For code that paints; thread-safe.</summary>
public static class SkiaTexts
{
    /// <summary>The space that a text needs.</summary>
    /// <param name="width">Where its lines end, if its style wraps.</param>
    public static Vector2 Measure(string text, TextStyle style, float width = float.MaxValue)
    {
        using var layout = Set(text, style, new(width, float.MaxValue));
        return layout.Size;
    }

    static TextLayout Set(string text, TextStyle style, Vector2 box) => new(text, TextTags.Whole(text.Length, Fonts.Get(style.Font)), style, box);
}
