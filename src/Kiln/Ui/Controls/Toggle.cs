namespace Kiln;

/// <summary>A button that is on or off.</summary>
public class Toggle : Button
{
    bool value;

    /// <summary>Raised when the value changes, by the user or from code. Add to it, or set it to null to remove all handlers.</summary>
    public Action<bool>? Changed { get; set; }

    public bool Value
    {
        get => value;
        set
        {
            if (this.value == value) return;
            SetSilently(value);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Changes the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(bool newValue)
    {
        if (value == newValue) return;
        value = newValue;
        StateChanged?.Invoke();
    }

    public override void OnPointerClick(PointerEvent e)
    {
        Value = !Value;
        base.OnPointerClick(e);
    }
}
