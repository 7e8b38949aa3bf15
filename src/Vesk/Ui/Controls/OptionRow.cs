namespace Vesk;

/// <summary>One line of a card with settings.</summary>
public sealed class OptionRow : Component
{
    /// <summary>Makes the whole line a button; null for one with a toggle.</summary>
    public required SimplePressButtonPane? Button { get; init; }

    public required Toggle? Toggle { get; init; }
    public required string IconName { get; init; }
    public required Image Icon { get; init; }
    public required Label Label { get; init; }
    public required Actor End { get; init; }

    /// <summary>Separates it from the line above.</summary>
    public required Actor Line { get; init; }

    /// <summary>A disabled line is grey, has no arrow and does nothing.</summary>
    public void SetEnabled(bool enabled)
    {
        var color = enabled ? Palette.TextOnLight : Palette.TextDisabled;
        Icon.Picture = Draw.Icon(IconName, 60, color, enabled ? null : color);
        Label.Color = color;
        if (Button == null) return;
        Button.Interactable = enabled;
        End.ActiveSelf = enabled;
    }
}
