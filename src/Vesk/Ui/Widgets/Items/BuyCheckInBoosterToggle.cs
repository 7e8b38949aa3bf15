using System.Globalization;

namespace Vesk;

/// <summary>One of the sizes of a check-in booster, with its number of check-ins below the letter. Choosing one deselects the others.</summary>
public sealed class BuyCheckInBoosterToggle : Component
{
    Action? valueChangeAction;

    public required SimplePressButtonPane Button { get; init; }
    public required TabFace Face { get; init; }
    public required Label HaveCount { get; init; }
    public required ITEM_SIZE_ID ItemSize { get; init; }

    /// <param name="valueChangeAction">Called when the user chooses it, not now.</param>
    public void Set(int count, bool defaultOn, Action valueChangeAction)
    {
        this.valueChangeAction = valueChangeAction;
        Show(defaultOn);
        HaveCount.Text = "×" + count.ToString("N0", CultureInfo.CurrentCulture);
    }

    protected override void Awake() => Button.OnReactionComplete = _ => Choose();

    void Choose()
    {
        if (Face.Chosen) return;
        foreach (var other in Actor.Parent!.Children) other.Get<BuyCheckInBoosterToggle>()?.Show(false);
        Show(true);
        valueChangeAction?.Invoke();
    }

    void Show(bool chosen)
    {
        Face.Chosen = chosen;
        HaveCount.Color = chosen ? Palette.TextOnDarkAccent : Palette.TextOnLightSecond;
    }
}
