namespace Vesk;

public sealed partial class StadiumMenuItemUseBuyDialogs
{
    const float PriceHeight = 190, PriceGap = 24;

    /// <summary>Chooses what stands on it. Enter presses it only once a key has marked it: nobody pays what he hasn't chosen.</summary>
    static SimplePressButton PriceButton(Action choose)
    {
        var button = DialogStage.Button(ButtonKind.Primary, "", choose);
        button.Get<KeyRole>()!.Enabled = false;
        return button;
    }

    static (SimplePressButton Button, Label Total) PriceButton(Order one, bool hasSeveral, Action choose)
    {
        var button = PriceButton(choose);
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
