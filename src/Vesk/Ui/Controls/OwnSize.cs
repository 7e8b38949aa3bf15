using System.Numerics;

namespace Vesk;

/// <summary>
/// Gives a rectangle the size that its text needs, also when the text changes, and keeps the edge by which it is anchored. A side
/// that somebody else has set is left alone.
/// </summary>
sealed class OwnSize
{
    /// <summary>Lets a text take all the lines that it wants.</summary>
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

    /// <summary>For a plate that is as wide as the text on it and a margin. It keeps its height.</summary>
    public static void Follow(Label label, RectTransform plate, float margin) => _ = new OwnSize(label, plate, margin);

    void Fit()
    {
        var before = rect.SizeDelta;
        if (rect.AnchorMin.X == rect.AnchorMax.X && before.X == given.X)
            rect.SizeDelta = given = given with { X = MathF.Ceiling(label.PreferredWidth) + margin };
        if (rect == label.Rect && rect.AnchorMin.Y == rect.AnchorMax.Y && before.Y == given.Y)
        {
            rect.SizeDelta = rect.SizeDelta with { Y = Endless };
            rect.SizeDelta = rect.SizeDelta with { Y = given.Y = MathF.Ceiling(label.PreferredHeight) };
        }
        rect.AnchoredPosition += (before - rect.SizeDelta) * (rect.AnchorMin - rect.Pivot);
    }
}
