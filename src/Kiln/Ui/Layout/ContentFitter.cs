namespace Kiln;

/// <summary>Gives a label's rectangle the size of its text.</summary>
public sealed class ContentFitter : LayoutPart
{
    bool fitsWidth;
    bool fitsHeight = true;
    float maxWidth = float.PositiveInfinity;

    public bool FitsWidth
    {
        get => fitsWidth;
        set => Set(ref fitsWidth, value);
    }

    public bool FitsHeight
    {
        get => fitsHeight;
        set => Set(ref fitsHeight, value);
    }

    /// <summary>A longer text wraps there, if its style lets it.</summary>
    public float MaxWidth
    {
        get => maxWidth;
        set => Set(ref maxWidth, value);
    }

    private protected override void Arrange()
    {
        if (Get<Label>() is not { } label) return;
        if (fitsWidth) Rect.Width = MathF.Min(MathF.Ceiling(label.PreferredWidth), maxWidth);
        if (fitsHeight) Rect.Height = label.PreferredHeight;
    }
}
