using System.Globalization;

namespace Vesk;

/// <summary>A whole number between two others.</summary>
public sealed class Stepper : Component
{
    int min;
    int max = int.MaxValue;
    int value;

    public required SimpleCountUpDownButtonPane Minus { get; init; }
    public required SimpleCountUpDownButtonPane Plus { get; init; }

    /// <summary>What is typed counts when the user leaves it; what is no number changes nothing.</summary>
    public required TextField Number { get; init; }

    /// <summary>Raised when the value changes, also by program.</summary>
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

    /// <summary>Kept between the two ends.</summary>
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

    void Type(bool isTyping)
    {
        if (isTyping)
        {
            Number.SetSilently(value.ToString(CultureInfo.InvariantCulture));
            Number.SelectAll();
        }
        else if (int.TryParse(Number.Text, NumberStyles.None, CultureInfo.InvariantCulture, out var typed)) Value = typed;
        else Show();
    }

    void Show()
    {
        Number.SetSilently(value.ToString("N0", CultureInfo.CurrentCulture));
        Minus.Interactable = value > min;
        Plus.Interactable = value < max;
    }
}
