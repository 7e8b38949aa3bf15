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
    /// <summary>How far the letters lean to the right, a share of their height: 0.14 is 8 degrees.</summary>
    public float Lean { get; init; }

    /// <summary>From one line to the next, a share of the size; 0 takes the font's own.</summary>
    public float LineHeight { get; init; }

    /// <summary>Gives each digit a cell of this share of the size, so that running numbers don't jitter; 0 takes the digits' own widths.</summary>
    public float DigitWidth { get; init; }

    public TextAlign Align { get; init; }
    public TextAnchor Anchor { get; init; } = TextAnchor.Middle;

    /// <summary>Whether lines end at the rectangle's edge. Others go on beyond it.</summary>
    public bool Wraps { get; init; }

    /// <summary>What doesn't fit gets smaller, down to this size; 0 keeps <see cref="Size"/>.</summary>
    public float MinSize { get; init; }

    /// <summary>Shrinks to <see cref="MinSize"/> before it begins a second line.</summary>
    public bool ShrinksFirst { get; init; }

    /// <summary>What needs more lines ends with an ellipsis; 0 sets no limit.</summary>
    public int MaxLines { get; init; }
}
