using System.Numerics;

namespace Kiln;

/// <summary>Shows which part of something longer is visible, and scrolls it when dragged.</summary>
public sealed class ScrollBar : Component, IHitArea, IInteractable, IPointerDown, IDrag
{
    float value = 1;
    float size = 1;
    float grip;

    /// <summary>Marks the visible part: the bar sets its anchors along the axis.</summary>
    public required RectTransform Handle { get; init; }

    public bool IsHorizontal { get; init; }
    public bool Interactable { get; set; } = true;
    public float TouchMargin { get; set; }
    public Action<float>? Changed { get; set; }

    /// <summary>0 is the lower or left end, 1 the upper or right one.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (SetSilently(value, size)) Changed?.Invoke(this.value);
        }
    }

    /// <summary>The visible fraction.</summary>
    public float Size
    {
        get => size;
        set => SetSilently(this.value, value);
    }

    internal bool SetSilently(float newValue, float newSize)
    {
        (newValue, newSize) = (Math.Clamp(newValue, 0, 1), Math.Clamp(newSize, 0, 1));
        if (value == newValue && size == newSize) return false;
        (value, size) = (newValue, newSize);
        Show();
        return true;
    }

    bool IHitArea.Covers(Vector2 point) => Rect.Bounds.Grown(TouchMargin).Contains(point);

    /// <summary>Grabs the handle where it is touched; a touch beside the handle brings it there.</summary>
    public void OnPointerDown(PointerEvent e)
    {
        var (place, first) = (ShareAt(e), value * (1 - size));
        grip = place >= first && place <= first + size ? place - first : size / 2;
        Follow(e);
    }

    public void OnDrag(PointerEvent e) => Follow(e);

    protected override void Awake() => Show();

    void Follow(PointerEvent e)
    {
        if (size < 1) Value = (ShareAt(e) - grip) / (1 - size);
    }

    float ShareAt(PointerEvent e)
    {
        var share = (e.PlaceIn(Rect) - Rect.Bounds.Min) / Rect.Size;
        return IsHorizontal ? share.X : share.Y;
    }

    void Show()
    {
        var first = value * (1 - size);
        Handle.AnchorMin = IsHorizontal ? new(first, 0) : new(0, first);
        Handle.AnchorMax = IsHorizontal ? new(first + size, 1) : new(1, first + size);
    }
}
