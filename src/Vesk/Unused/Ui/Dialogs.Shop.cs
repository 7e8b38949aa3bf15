namespace Vesk;

public sealed partial class Dialogs
{
    const int MostBought = 999;

    /// <summary>How many the user has chosen in the latest dialog that sells something.</summary>
    public int BuyCount { get; private set; }

    /// <summary>Sells an item for silver coins. The action finds the number in <see cref="BuyCount"/>.</summary>
    /// <param name="price">Of one.</param>
    /// <param name="held">Stands before the number that the user has.</param>
    public void OpenShopMessageDialog(int price, DialogItem item, string held, DialogButton buy, bool bgCloseEnable = false, Action? onClose = null)
    {
        var (button, total) = PriceButton(buy);
        var count = Counter(number => total.Text = (number * price).Show());
        var extra = DialogParts.Stack(20, count, DialogParts.Offer($"{held} {item.Count.Show()}", price));
        var dialog = Ui.ItemDialog(item.Picture, "", item.Name, TextTags.Literal(item.Description), extra, button);
        dialog.Buttons.Rect.Height = 190;
        Show(dialog, bgCloseEnable, onClose);
    }

    /// <summary>Chooses <see cref="BuyCount"/>, beginning with one.</summary>
    Actor Counter(Action<int> show)
    {
        var (strip, stepper) = DialogParts.Count(1, MostBought);
        stepper.Changed = Choose;
        Choose(stepper.Value);
        return strip;

        void Choose(int number) => show(BuyCount = number);
    }

    /// <summary>With the total above its word.</summary>
    static (SimplePressButton, Label Total) PriceButton(DialogButton buy)
    {
        var button = Answer(Ui.Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, ""), buy.Action);
        var (line, total) = DialogParts.Price(paid: false, 0, 72, Palette.TextOnTurf);
        line.SetParent(button.Face().Content);
        line.Pin(Corner.Top, 0, -14);
        Ui.Text(TextStyles.ButtonM, buy.Text, Palette.TextOnTurf).On(button.Face().Content).Pin(Corner.Bottom, 0, 18, 480, 56);
        return (button, total);
    }
}
