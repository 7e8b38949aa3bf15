using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>One visible character of a label, for effects.</summary>
public sealed class Letter
{
    readonly Label label;
    Vector2 offset;
    Color color;

    internal Letter(Label label, int start, int length, Rect place, TextLayout.Run run)
    {
        var size = label.Rect.Size;
        var corner = new Vector2(0, size.Y) - label.Rect.Pivot * size;
        (this.label, Start, Length, Glyphs) = (label, start, length, run.Glyphs);
        Place = new(corner.X + place.X, corner.Y - place.Y - place.Height, place.Width, place.Height);
        RestColor = color = label.ColorOf(run);
    }

    /// <summary>Its index in the text without tags.</summary>
    public int Start { get; }

    /// <summary>More than 1 where characters are joined into one shape.</summary>
    public int Length { get; }

    /// <summary>Where it normally is, in the label's own space: from the baseline up to the height of capitals.</summary>
    public Rect Place { get; }

    public Color RestColor { get; }

    /// <summary>How far it is from its normal place.</summary>
    public Vector2 Offset
    {
        get => offset;
        set
        {
            if (offset == value) return;
            offset = value;
            label.LetterChanged();
        }
    }

    public Color Color
    {
        get => color;
        set
        {
            if (color == value) return;
            color = value;
            label.LetterChanged();
        }
    }

    internal SKTextBlob Glyphs { get; }
}
