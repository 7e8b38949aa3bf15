namespace Vesk;

/// <summary>A plate that is on or off, where several may be on at once.</summary>
public sealed class Choice : Component
{
    bool isChosen;

    public required SimplePressButtonPane Button { get; init; }
    public required Image Plate { get; init; }
    public required Label Label { get; init; }

    /// <summary>The plate's colour while it is on; ink if null.</summary>
    public Color? Fill { get; init; }

    /// <summary>Raised when the user changes it.</summary>
    public Action<bool>? Changed { get; set; }

    public bool IsChosen
    {
        get => isChosen;
        set
        {
            isChosen = value;
            Show();
        }
    }

    protected override void Awake()
    {
        Button.OnReactionComplete = _ =>
        {
            IsChosen = !IsChosen;
            Changed?.Invoke(IsChosen);
        };
        Show();
    }

    void Show()
    {
        Plate.Picture = Draw.Choice(isChosen, Fill);
        Label.Color = isChosen ? Palette.TextOnDark : Palette.TextOnLightSecond;
    }
}
