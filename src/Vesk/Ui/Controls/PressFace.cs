namespace Vesk;

/// <summary>The look of something that can be pressed. It follows the pointer, whichever component answers the press.</summary>
public abstract class PressFace : Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit
{
    bool isEnabled = true;
    bool isPressed;
    bool isUnderPointer;

    /// <summary>Can be pressed.</summary>
    protected bool IsOnOffer => isEnabled && Get<Button>() is not { Interactable: false };

    protected bool IsHeld => IsOnOffer && isPressed && isUnderPointer;

    /// <summary>Enables it or greys it out, together with the button on its object.</summary>
    public void SetEnabled(bool enabled)
    {
        isEnabled = enabled;
        if (Get<Button>() is { } button) button.Interactable = enabled;
        if (Get<GestureButton>() is { } gesture) gesture.Enabled = enabled;
        Show();
    }

    void IPointerDown.OnPointerDown(PointerEvent e) => Set(pressed: true, under: true);

    void IPointerUp.OnPointerUp(PointerEvent e) => Set(pressed: false, isUnderPointer);

    void IPointerEnter.OnPointerEnter(PointerEvent e) => Set(isPressed, under: true);

    void IPointerExit.OnPointerExit(PointerEvent e) => Set(isPressed, under: false);

    protected abstract void Show();

    protected override void Awake()
    {
        if (Get<Button>() is { } button) button.StateChanged += Show;
        Show();
    }

    protected override void OnDisable() => Set(pressed: false, under: false);

    void Set(bool pressed, bool under)
    {
        (isPressed, isUnderPointer) = (pressed, under);
        Show();
    }
}
