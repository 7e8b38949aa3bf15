using System.Numerics;

namespace Vesk;

/// <summary>
/// Gives a rectangle the size that its text needs, also when the text changes, and keeps the edge by which it is anchored in place. A
/// width or height that somebody else has set is left alone.
/// </summary>
sealed class OwnSize
{
    /// <summary>Lets a text take as many lines as it needs.</summary>
    const float Endless = 100_000;

    readonly Label label;
    readonly RectTransform rect;
    readonly float margin;
    Vector2 given;

    OwnSize(Label label, RectTransform rect, float margin)
    {
        (this.label, this.rect, this.margin, given) = (label, rect, margin, rect.SizeDelta);
        label.Changed += Fit;
        Fit();
    }

    public static void Follow(Label label) => _ = new OwnSize(label, label.Rect, 0);

    /// <summary>For a plate that is as wide as its text plus a margin. Its height stays the same.</summary>
    public static void Follow(Label label, RectTransform plate, float margin) => _ = new OwnSize(label, plate, margin);

    void Fit()
    {
        var size = rect.Size;
        if (rect.AnchorMin.X == rect.AnchorMax.X && size.X == given.X) size.X = given.X = MathF.Ceiling(label.PreferredWidth) + margin;
        if (rect == label.Rect && rect.AnchorMin.Y == rect.AnchorMax.Y && size.Y == given.Y) size.Y = given.Y = HeightAt(size.X);
        rect.ResizeInPlace(size);
    }

    float HeightAt(float width)
    {
        var now = rect.SizeDelta;
        rect.Size = new(width, Endless);
        var height = MathF.Ceiling(label.PreferredHeight);
        rect.SizeDelta = now;
        return height;
    }
}
