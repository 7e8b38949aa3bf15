using System.Globalization;

namespace Vesk;

/// <summary>A whole number within limits. The up, down, plus and minus keys change it too, unless another stepper is in reach.</summary>
public sealed class Stepper : Component
{
    int min;
    int max = int.MaxValue;
    int value;
    SimpleCountUpDownButtonPane? heldByKey;

    public required SimpleCountUpDownButtonPane Minus { get; init; }
    public required SimpleCountUpDownButtonPane Plus { get; init; }

    /// <summary>Typed input counts once the user leaves the field; anything but a number means the minimum.</summary>
    public required TextField Number { get; init; }

    /// <summary>Raised when the value changes, including from code.</summary>
    public Action<int>? Changed { get; set; }

    public int Min
    {
        get => min;
        set
        {
            min = value;
            Value = this.value;
        }
    }

    public int Max
    {
        get => max;
        set
        {
            max = value;
            Value = this.value;
        }
    }

    /// <summary>Always kept within the limits.</summary>
    public int Value
    {
        get => value;
        set
        {
            var before = this.value;
            this.value = Math.Max(min, Math.Min(max, value));
            Show();
            if (this.value != before) Changed?.Invoke(this.value);
        }
    }

    protected override void Awake()
    {
        Minus.OnPress = Minus.OnLongPress = () => Value--;
        Plus.OnPress = Plus.OnLongPress = () => Value++;
        Number.FocusChanged += Type;
        Show();
    }

    protected override void Update()
    {
        if (heldByKey != null)
        {
            if (Array.Exists(KeysOf(heldByKey), Input.IsHeld)) return;
            heldByKey.OnUp?.Invoke();
            heldByKey = null;
        }
        else if ((IsAsked(Plus) ? Plus : IsAsked(Minus) ? Minus : null) is { } button && IsAlone)
        {
            heldByKey = button;
            button.OnDown?.Invoke();
        }
    }

    Key[] KeysOf(SimpleCountUpDownButtonPane button) => button == Plus ? [Key.Up, Key.Plus] : [Key.Down, Key.Minus];

    bool IsAsked(SimpleCountUpDownButtonPane button) => button.Interactable && Array.Exists(KeysOf(button), Input.WasPressed);

    /// <summary>Where several can be reached, nobody knows which one the keys mean.</summary>
    bool IsAlone => Plus.Rect.IsInReach() && Scenes.All<Stepper>().Count(stepper => stepper.Plus.Rect.IsInReach()) == 1;

    void Type(bool isTyping)
    {
        if (isTyping)
        {
            Number.SetSilently(value.ToString(CultureInfo.InvariantCulture));
            Number.SelectAll();
        }
        else Value = int.TryParse(Number.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var typed) ? typed : min;
    }

    void Show()
    {
        Number.SetSilently(value.ToString("N0", CultureInfo.CurrentCulture));
        Minus.Interactable = value > min;
        Plus.Interactable = value < max;
    }
}
