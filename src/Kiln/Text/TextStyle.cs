namespace Kiln;

public enum TextAlign
{
    Left,
    Center,
    Right
}

public enum TextAnchor
{
    Top,
    Middle,
    Bottom
}

/// <summary>How a text is set. Keep the game's few styles in one place and vary them with <c>with</c>.</summary>
/// <param name="Font">A name that <see cref="Fonts"/> knows.</param>
/// <param name="Size">In canvas units.</param>
public sealed record TextStyle(string Font, float Size)
{
    /// <summary>How far characters lean to the right, as a fraction of their height: 0.14 is 8 degrees.</summary>
    public float Lean { get; init; }

    /// <summary>Distance between lines, as a fraction of the size; 0 uses the font's own.</summary>
    public float LineHeight { get; init; }

    /// <summary>The width of each digit, as a fraction of the size, so that running numbers don't jitter; 0 uses the digits' own widths.</summary>
    public float DigitWidth { get; init; }

    public TextAlign Align { get; init; }
    public TextAnchor Anchor { get; init; } = TextAnchor.Middle;

    /// <summary>Whether lines wrap at the rectangle's edge instead of running past it.</summary>
    public bool Wraps { get; init; }

    /// <summary>Text that doesn't fit shrinks, down to this size; 0 keeps <see cref="Size"/>.</summary>
    public float MinSize { get; init; }

    /// <summary>Shrinks to <see cref="MinSize"/> before it begins a second line.</summary>
    public bool ShrinksFirst { get; init; }

    /// <summary>Text that needs more lines ends with an ellipsis; 0 sets no limit.</summary>
    public int MaxLines { get; init; }
}
