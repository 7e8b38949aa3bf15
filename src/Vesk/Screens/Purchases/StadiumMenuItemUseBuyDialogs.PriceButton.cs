namespace Vesk;

public sealed partial class StadiumMenuItemUseBuyDialogs
{
    const float PriceHeight = 190, PriceGap = 24;

    /// <summary>
    /// A button with a price. Enter presses it only after a key has marked it, so that nobody pays for something they haven't
    /// chosen.
    /// </summary>
    static SimplePressButton PriceButton(Action choose, string sound = UiSound.Confirm)
    {
        var button = DialogStage.Button(ButtonKind.Primary, "", choose, sound: sound);
        button.Get<KeyRole>()!.Enabled = false;
        return button;
    }

    /// <summary>Grey if these coins don't buy it.</summary>
    static (SimplePressButton Button, Label Total) PriceButton(Order one, bool hasSeveral, Action choose)
    {
        var button = PriceButton(choose);
        var isOffered = one.Price > 0;
        var (line, total) = DialogParts.Price(one.IsPaid, one.Price, 72, isOffered ? Palette.TextOnTurf : Palette.TextDisabled);
        line.SetParent(button.Face().Content);
        line.Pin(Corner.Middle);
        button.SetEnable(isOffered);
        if (!isOffered || !hasSeveral) return (button, total);
        line.Pin(Corner.Top, 0, -10);
        var (unit, _) = DialogParts.Price(one.IsPaid, one.Price, 40, Palette.TextOnTurf);
        var each = Ui.Text(TextStyles.Body with { Wraps = false }, GameText.GetText("Label_Shop_Each"), Palette.TextOnTurf);
        each.Actor.Add(new ContentFitter { FitsWidth = true });
        each.On(unit).Actor.SiblingIndex = 0;
        unit.SetParent(button.Face().Content);
        unit.Pin(Corner.Bottom, 0, 14);
        return (button, total);
    }
}
