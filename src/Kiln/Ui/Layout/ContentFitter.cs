namespace Kiln;

/// <summary>Gives a label's rectangle the size of its text.</summary>
public sealed class ContentFitter : LayoutPart
{
    bool fitsWidth;

    public bool FitsWidth
    {
        get => fitsWidth;
        set => Set(ref fitsWidth, value);
    }

    /// <summary>
    /// Width comes first because the preferred height depends on it; rounding it up keeps a
    /// fraction from forcing a line break.
    /// </summary>
    private protected override void Arrange()
    {
        if (Get<Label>() is not { } label) return;
        if (fitsWidth) Rect.ResizeInPlace(new(MathF.Ceiling(label.PreferredWidth), Rect.Height));
        Rect.ResizeInPlace(new(Rect.Width, label.PreferredHeight));
    }
}
