/*
 * Lists the formation cards on offer and sells the chosen one as a single set, coming back to the
 * list until one is bought or nothing is chosen.
 */
namespace Vesk;

public sealed partial class StadiumMenuItemUseBuyDialogs
{
    /// <summary>Offers the cards that bring formations.</summary>
    /// <returns>Whether the user has bought one.</returns>
    public Task<bool> OpenFormationItemChoiceDialog() => Serve(async () =>
    {
        // 0 stands for no choice and ends the loop.
        while (await Ask(0, FormationDialog) is var offer and not 0)
            if (await Purchase(offer, BuyPlace.Global, isSet: true)) return true;
        return false;
    });

    static Dialog FormationDialog(Action<int> answer)
    {
        var offers = Tables.ShopItemMasterList.Where(offer => offer.ShopItemType == ITEM_TYPE.FormationCard);
        var dialog = Ui.Dialog(Icons.Tactics, GameText.GetText("Label_Team_Formation"), "", OfferList(offers, answer));
        dialog.AddClose();
        return dialog;
    }
}
