/*
 * Clamps, formats and colours the time in Left's setter, so each assignment updates the label.
 */
namespace Vesk;

/// <summary>Shows the seconds that are left. Somebody else counts them.</summary>
public sealed class Countdown : Component
{
    const double Few = 5;

    public required Label Label { get; init; }

    public double Left
    {
        get;
        set
        {
            field = Math.Max(0, value);
            // Rounded up, so 0 appears only at the end; 59.2 shows 1:00.
            var whole = (int)Math.Ceiling(field);
            Label.Text = whole >= 60 ? $"{whole / 60}:{whole % 60:00}" : whole.ToString();
            Label.Color = field < Few ? Palette.Flare500 : Palette.TextOnLight;
        }
    }
}
