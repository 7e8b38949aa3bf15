namespace Vesk;

public sealed partial class StadiumMenuItemUseBuyDialogs
{
    const float PriceHeight = 190, PriceGap = 24;

    static (SimplePressButton Button, Label Total) PriceButton(Order one, bool hasSeveral)
    {
        var button = Ui.Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, "");
        var (line, total) = DialogParts.Price(one.IsPaid, one.Price, 72, Palette.TextOnTurf);
        line.SetParent(button.Face().Content);
        line.Pin(hasSeveral ? Corner.Top : Corner.Middle, 0, hasSeveral ? -10 : 0);
        if (!hasSeveral) return (button, total);
        var (unit, _) = DialogParts.Price(one.IsPaid, one.Price, 40, Palette.TextOnTurf);
        var each = Ui.Text(TextStyles.Body with { Wraps = false }, GameText.GetText("Label_Shop_Each"), Palette.TextOnTurf);
        each.Actor.Add(new ContentFitter { FitsWidth = true });
        each.On(unit).Actor.SiblingIndex = 0;
        unit.SetParent(button.Face().Content);
        unit.Pin(Corner.Bottom, 0, 14);
        return (button, total);
    }
}
