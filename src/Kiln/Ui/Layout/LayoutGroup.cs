using System.Numerics;

namespace Kiln;

/// <summary>Arranges its active children. It sets their places, but their sizes only where stated.</summary>
public abstract class LayoutGroup : LayoutPart
{
    readonly List<RectTransform> children = [];
    Edges padding;
    Vector2 alignment = new(0, 1);
    bool fitsWidth;
    bool fitsHeight;

    public Edges Padding
    {
        get => padding;
        set => Set(ref padding, value);
    }

    /// <summary>Where the children lie if there is more room than they need: 0, 1 is the upper left corner.</summary>
    public Vector2 Alignment
    {
        get => alignment;
        set => Set(ref alignment, value);
    }

    /// <summary>Makes its own rectangle as wide as the children need.</summary>
    public bool FitsWidth
    {
        get => fitsWidth;
        set => Set(ref fitsWidth, value);
    }

    /// <summary>Makes its own rectangle as high as the children need.</summary>
    public bool FitsHeight
    {
        get => fitsHeight;
        set => Set(ref fitsHeight, value);
    }

    /// <summary>The room between the paddings.</summary>
    private protected Vector2 Inner => Rect.Size - new Vector2(padding.Width, padding.Height);

    private protected List<RectTransform> TakeChildren()
    {
        children.Clear();
        foreach (var child in Actor.ChildList)
            if (child is { ActiveSelf: true, HasRect: true } && child.Get<LayoutElement>() is not { IsIgnored: true }) children.Add(child.Rect);
        return children;
    }

    /// <summary>Resizes the group to what its children need, if it is set to fit, keeping the point by which it is anchored.</summary>
    private protected void Fit(Vector2 needed)
    {
        if (fitsWidth || fitsHeight)
            Rect.ResizeInPlace(new(fitsWidth ? needed.X + padding.Width : Rect.Width, fitsHeight ? needed.Y + padding.Height : Rect.Height));
    }

    /// <param name="corner">The child's upper left corner, relative to that of the room between the paddings, y down.</param>
    private protected void Place(RectTransform child, Vector2 corner, Vector2 size)
    {
        child.Anchor = new(0, 1);
        child.SizeDelta = size;
        child.AnchoredPosition = new(padding.Left + corner.X + size.X * child.Pivot.X, -padding.Top - corner.Y - size.Y * (1 - child.Pivot.Y));
    }

    private protected static Vector2 WantedSize(RectTransform child)
    {
        var size = child.Size;
        if (child.Actor.Get<LayoutElement>() is not { } element) return size;
        return new(element.Width > 0 ? element.Width : size.X, element.Height > 0 ? element.Height : size.Y);
    }
}
