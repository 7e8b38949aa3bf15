namespace Vesk;

public sealed partial class StadiumMenuItemUseBuyDialogs
{
    const float PriceHeight = 190, PriceGap = 24;

    static (SimplePressButton Button, Label Total) PriceButton(bool isPaid, int price)
    {
        var isOnOffer = price > 0;
        var button = Ui.Button<SimplePressButton>(isOnOffer ? ButtonKind.Primary : ButtonKind.Disabled, ButtonSize.Large, "");
        var color = isOnOffer ? Palette.TextOnTurf : Palette.TextDisabled;
        var (line, total) = DialogParts.Price(isPaid, price, 72, color);
        line.SetParent(button.Face().Content);
        line.Pin(Corner.Top, 0, -10);
        var (unit, _) = DialogParts.Price(isPaid, price, 40, color);
        var each = Ui.Text(TextStyles.Body with { Wraps = false }, GameText.GetText("Label_Shop_Each"), color);
        each.Actor.Add(new ContentFitter { FitsWidth = true });
        each.On(unit).Actor.SiblingIndex = 0;
        unit.SetParent(button.Face().Content);
        unit.Pin(Corner.Bottom, 0, 14);
        unit.ActiveSelf = isOnOffer;
        if (!isOnOffer) button.SetEnable(false);
        return (button, total);
    }
}
