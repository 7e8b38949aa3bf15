using System.Numerics;

namespace Kiln;

/// <summary>
/// A rectangle on a canvas, y up. Its anchors are fractions of the parent's rectangle; its size is what the anchors span plus
/// <see cref="SizeDelta"/>, and always up to date.
/// </summary>
public sealed class RectTransform : Transform
{
    Vector2 anchorMin = new(0.5f);
    Vector2 anchorMax = new(0.5f);
    Vector2 pivot = new(0.5f);
    Vector2 anchoredPosition;
    Vector2 sizeDelta = new(100);
    Vector2? fixedSize;
    Vector2 size;
    bool hasSize;
    float depth;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => SetShape(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => SetShape(ref anchorMax, value);
    }

    /// <summary>Sets both anchors to one point of the parent: 0, 0 is its lower left corner.</summary>
    public Vector2 Anchor
    {
        set
        {
            AnchorMin = value;
            AnchorMax = value;
        }
    }

    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>The pivot's position relative to the anchors.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set => Set(ref anchoredPosition, value);
    }

    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => SetShape(ref sizeDelta, value);
    }

    public Vector2 Size
    {
        get
        {
            if (hasSize) return size;
            size = fixedSize ?? sizeDelta + ParentSize * (anchorMax - anchorMin);
            hasSize = true;
            return size;
        }
        set => SizeDelta = value - ParentSize * (anchorMax - anchorMin);
    }

    public float Width
    {
        get => Size.X;
        set => Size = new(value, Size.Y);
    }

    public float Height
    {
        get => Size.Y;
        set => Size = new(Size.X, value);
    }

    /// <summary>The rectangle in its own space, where the pivot is 0, 0.</summary>
    public Rect Bounds => new(-pivot * Size, Size);

    /// <summary>The lower left corner, relative to the lower left anchor.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var change = value - OffsetMin;
            SizeDelta -= change;
            AnchoredPosition += change * (Vector2.One - pivot);
        }
    }

    /// <summary>The upper right corner, relative to the upper right anchor.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var change = value - OffsetMax;
            SizeDelta += change;
            AnchoredPosition += change * pivot;
        }
    }

    /// <summary>Resizes it, keeping the edge or middle by which it is anchored in place.</summary>
    public void ResizeInPlace(Vector2 newSize)
    {
        var change = Size - newSize;
        if (change == Vector2.Zero) return;
        Size = newSize;
        var held = anchorMin + (anchorMax - anchorMin) * pivot;
        AnchoredPosition += change * (held - pivot);
    }

    /// <summary>Fills the parent, less these margins.</summary>
    public void Fill(float left = 0, float top = 0, float right = 0, float bottom = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new(left, bottom);
        OffsetMax = new(-right, -top);
    }

    /// <summary>The usual way to place something: anchor and pivot at the same relative point.</summary>
    public void Place(Vector2 corner, Vector2 position, Vector2 size)
    {
        Anchor = corner;
        Pivot = corner;
        AnchoredPosition = position;
        SizeDelta = size;
    }

    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + anchoredPosition, depth);
        set
        {
            var moved = depth != value.Z;
            depth = value.Z;
            var place = new Vector2(value.X, value.Y) - AnchorPoint;
            if (!moved && place == anchoredPosition) return;
            anchoredPosition = place;
            MarkChanged();
        }
    }

    /// <summary>Set by a canvas, whose own rectangle is as large as the screen.</summary>
    internal Vector2? FixedSize
    {
        get => fixedSize;
        set
        {
            if (fixedSize == value) return;
            fixedSize = value;
            MarkChanged();
            Actor.Rearrange();
        }
    }

    public override void TakePlaceOf(Transform other)
    {
        if (other is RectTransform rect)
        {
            (anchorMin, anchorMax, pivot) = (rect.anchorMin, rect.anchorMax, rect.pivot);
            (anchoredPosition, sizeDelta, depth) = (rect.anchoredPosition, rect.sizeDelta, rect.depth);
            LocalRotation = rect.LocalRotation;
            LocalScale = rect.LocalScale;
            MarkChanged();
            Actor.Rearrange();
        }
        else base.TakePlaceOf(other);
    }

    RectTransform? ParentRect => Parent as RectTransform;

    Vector2 ParentSize => ParentRect?.Size ?? Vector2.Zero;

    /// <summary>Where the anchors put the pivot, in the parent's own space.</summary>
    Vector2 AnchorPoint => ParentRect is { } parent
        ? parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot - parent.Pivot)
        : Vector2.Zero;

    private protected override void Forget()
    {
        hasSize = false;
        Actor.OwnCanvas?.Redraw(Actor);
        base.Forget();
    }

    private protected override void Changed() => Actor.Redraw();

    void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        MarkChanged();
    }

    void SetShape(ref Vector2 field, Vector2 value)
    {
        if (field == value) return;
        field = value;
        MarkChanged();
        Actor.Rearrange();
    }
}
