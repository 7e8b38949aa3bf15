namespace Vesk;

public sealed partial class Dialogs
{
    /// <summary>Sells an item for silver coins and shows what they leave. The action finds the number in <see cref="BuyCount"/>.</summary>
    /// <inheritdoc cref="OpenShopMessageDialog"/>
    public void OpenDirectDuelItemBuyMessageDialog(int price, DialogItem item, string held, DialogButton no, DialogButton yes,
        bool bgCloseEnable = false, Action? onClose = null)
    {
        var purse = new DialogPurse();
        var count = Counter(number => purse.ShowCost(number * price));
        var extra = DialogParts.Stack(20, count, DialogParts.Offer($"{held} {item.Count.Show()}", price), purse.Actor);
        Show(Ui.ItemDialog(item.Picture, "", item.Name, TextTags.Literal(item.Description), extra, No(no), Yes(yes)), bgCloseEnable, onClose);
    }
}
