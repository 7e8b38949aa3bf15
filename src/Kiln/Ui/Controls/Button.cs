using System.Numerics;

namespace Kiln;

/// <summary>An area that can be pressed. It has no look of its own: whatever creates it draws it and reacts to <see cref="StateChanged"/>.</summary>
public class Button : Component, IHitArea, IInteractable, IFocusable, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit
{
    bool interactable = true;
    bool isPressed;
    bool isUnderPointer;

    /// <summary>Raised when it is pressed and released. Add to it, or set it to null to remove all handlers.</summary>
    public Action? Clicked { get; set; }

    /// <summary>Raised when it starts or stops being held, hovered or interactable.</summary>
    public Action? StateChanged { get; set; }

    /// <summary>Whether it reacts. Either way, touches don't pass through it.</summary>
    public bool Interactable
    {
        get => interactable;
        set => Set(ref interactable, value);
    }

    /// <summary>Pressed, with the pointer still over it.</summary>
    public bool IsHeld => interactable && isPressed && isUnderPointer;

    /// <summary>How far beyond its rectangle it can be touched, so that small ones are easy to hit.</summary>
    public float TouchMargin { get; set; }

    bool IFocusable.IsFocusable => Interactable;

    bool IHitArea.Covers(Vector2 point) => Rect.Bounds.Grown(TouchMargin).Contains(point);

    public virtual void OnPointerDown(PointerEvent e)
    {
        isUnderPointer = true;
        Set(ref isPressed, true);
    }

    public virtual void OnPointerUp(PointerEvent e) => Set(ref isPressed, false);

    public virtual void OnPointerClick(PointerEvent e) => Clicked?.Invoke();

    public virtual void OnPointerEnter(PointerEvent e) => Set(ref isUnderPointer, true);

    public virtual void OnPointerExit(PointerEvent e) => Set(ref isUnderPointer, false);

    protected override void OnDisable()
    {
        isUnderPointer = false;
        Set(ref isPressed, false);
    }

    void Set(ref bool field, bool value)
    {
        if (field == value) return;
        field = value;
        StateChanged?.Invoke();
    }
}
