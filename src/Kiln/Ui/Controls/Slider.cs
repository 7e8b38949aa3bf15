using System.Numerics;

namespace Kiln;

/// <summary>Sets a number within a range by dragging along its rectangle.</summary>
public class Slider : Component, IHitArea, IInteractable, IPointerDown, IPointerUp, IDrag
{
    float min;
    float max = 1;
    float value;

    /// <summary>Moved to the value by setting the x of both its anchors to <see cref="Share"/>.</summary>
    public RectTransform? Handle { get; init; }

    /// <summary>Ends at the value: the x of its upper anchor is set to <see cref="Share"/>.</summary>
    public RectTransform? Fill { get; init; }

    /// <summary>Raised when the value changes, by the user or from code.</summary>
    public Action<float>? Changed { get; set; }

    /// <summary>Raised when the user lets go.</summary>
    public Action? Released { get; set; }

    public bool Interactable { get; set; } = true;

    /// <summary>Takes whole numbers only.</summary>
    public bool IsWhole { get; set; }

    public float TouchMargin { get; set; }

    public float Min
    {
        get => min;
        set
        {
            min = value;
            Value = this.value;
            Show();
        }
    }

    public float Max
    {
        get => max;
        set
        {
            max = value;
            Value = this.value;
            Show();
        }
    }

    /// <summary>Clamped to <see cref="Min"/> and <see cref="Max"/>: set those first.</summary>
    public float Value
    {
        get => value;
        set
        {
            if (SetSilently(value)) Changed?.Invoke(this.value);
        }
    }

    public float Share => max > min ? (value - min) / (max - min) : 0;

    /// <summary>Changes the value without raising <see cref="Changed"/>. False if it stays the same.</summary>
    public bool SetSilently(float newValue)
    {
        newValue = MathF.Max(min, MathF.Min(max, IsWhole ? MathF.Round(newValue) : newValue));
        if (value == newValue) return false;
        value = newValue;
        Show();
        return true;
    }

    bool IHitArea.Covers(Vector2 point) => Rect.Bounds.Grown(TouchMargin).Contains(point);

    public virtual void OnPointerDown(PointerEvent e) => Follow(e);

    public virtual void OnDrag(PointerEvent e) => Follow(e);

    public virtual void OnPointerUp(PointerEvent e) => Released?.Invoke();

    protected override void Awake() => Show();

    void Follow(PointerEvent e)
    {
        var bounds = Rect.Bounds;
        if (bounds.Width > 0) Value = min + (max - min) * Math.Clamp((e.PlaceIn(Rect).X - bounds.Left) / bounds.Width, 0, 1);
    }

    void Show()
    {
        if (Handle != null)
        {
            Handle.AnchorMin = Handle.AnchorMin with { X = Share };
            Handle.AnchorMax = Handle.AnchorMax with { X = Share };
        }
        if (Fill != null) Fill.AnchorMax = Fill.AnchorMax with { X = Share };
    }
}
