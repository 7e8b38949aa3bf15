namespace Vesk.Team;

/// <summary>Leads to the footballer's other cards, by press or arrow keys. Not there while he has only one.</summary>
sealed class OtherCards : Component
{
    const float Width = 300, Height = 84;

    public required SimplePressButtonPane Back { get; init; }
    public required SimplePressButtonPane Next { get; init; }
    public required Label Number { get; init; }

    /// <summary>Called with -1 for the card before, 1 for the next one.</summary>
    public Action<int>? Turned { get; set; }

    public static OtherCards Build()
    {
        var strip = Actor.WithRect("OtherCards", rect => rect.SizeDelta = new(Width, Height));
        var back = Ui.RoundButton(Icons.Back, RoundButtonKind.Dark, Height).On(strip).Pin(Corner.Left);
        var next = Ui.RoundButton(Icons.Next, RoundButtonKind.Dark, Height).On(strip).Pin(Corner.Right);
        var number = Ui.Text(TextStyles.Chip.Centered().InOneLine() with { Size = 42 }, "", Palette.TextOnDark).On(strip).Fill(Height, 0, Height);
        return strip.Add(new OtherCards { Back = back, Next = next, Number = number });
    }

    /// <param name="place">Of the shown card, the first being 0.</param>
    public void Show(int place, int count)
    {
        Actor.ActiveSelf = count > 1;
        Number.Text = $"{place + 1} / {count}";
        Back.RoundButtonFace().SetEnabled(place > 0);
        Next.RoundButtonFace().SetEnabled(place < count - 1);
    }

    protected override void Awake()
    {
        Back.OnReactionComplete = _ => Turned?.Invoke(-1);
        Next.OnReactionComplete = _ => Turned?.Invoke(1);
    }

    protected override void Update()
    {
        if ((int)ArrowKeys.Way.X is var way and not 0 && (way < 0 ? Back : Next) is { Interactable: true } button && button.Rect.IsInReach()) Turned?.Invoke(way);
    }
}
