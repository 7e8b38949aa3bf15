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
    public required Label Number { get; init; }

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
        Show();
    }

    void Show()
    {
        Number.Text = value.ToString("N0", CultureInfo.CurrentCulture);
        Minus.Interactable = value > min;
        Plus.Interactable = value < max;
    }
}
