namespace Kiln;

/// <summary>A button that is on or off.</summary>
public class Toggle : Button
{
    bool value;

    /// <summary>Raised when the value changes, also by program. Add to it, or set it to null to remove everybody.</summary>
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

    /// <summary>Changes the value without telling those who follow <see cref="Changed"/>.</summary>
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
