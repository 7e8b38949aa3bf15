namespace Vesk.Duel;

/// <summary>Lets the user choose one of the four energy items, and sells what is missing.</summary>
sealed class DuelItemSelectDialog(StadiumMenuItemUseBuyDialogs shop)
{
    static readonly int[] duelItemIDs = [LocalItemUtility.ENERGY_BALL, LocalItemUtility.RED_HIGH_ENERGY, LocalItemUtility.BLUE_HIGH_ENERGY, LocalItemUtility.YELLOW_HIGH_ENERGY];

    /// <summary>An item with its stock; without any it says so.</summary>
    /// <param name="isSold">Whether it can be bought at once.</param>
    public static Row Row(int item, bool isSold = true)
    {
        var (master, held) = (MasterDataManager.Instance?.GetItemMaster(item), Held(item));
        var note = held > 0 ? "" : GameText.GetText(isSold ? "DuelItem_NotInventoryTapBuy" : "DuelItem_NotInventory");
        var row = Ui.ItemRow(LoadAssetUtility.LoadItemIcon(item), held.Show(), master?.Names.ToLString() ?? "", note.Length > 0 ? note : master?.Descriptions.ToLString() ?? "", opens: true);
        row.Button!.Enabled = held > 0 || isSold;
        return row;
    }

    /// <returns>Null if the user leaves.</returns>
    public async Task<int?> Choose(bool isSold)
    {
        while (await shop.Stage.Ask<int?>(null, answer => List(isSold, answer)) is { } item)
        {
            if (Held(item) > 0)
            {
                if (!await Confirm(item, "Word_DuelItemSelectConfirmation", "Word_Select")) continue;
                await shop.Stage.Close();
                return item;
            }
            var offers = DuelItemOffers.Of(await shop.Own(BuyPlace.Global.GetOffers()));
            if (offers.Values.FirstOrDefault(offer => offer.ItemID == item) is { } sold) await shop.OpenItemBuyDialog(sold.ShopItemID, BuyPlace.Global);
        }
        await shop.Stage.Close();
        return null;
    }

    public async Task<bool> Confirm(int item, string question, string yes)
    {
        var master = MasterDataManager.Instance?.GetItemMaster(item);
        var isSure = await shop.Stage.Ask(false, answer => Ui.ItemDialog(
            LoadAssetUtility.LoadItemIcon(item), Held(item).Show(), master?.Names.ToLString() ?? "", GameText.GetText(question), null,
            DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(false)), DialogStage.Button(ButtonKind.Primary, GameText.GetText(yes), () => answer(true))));
        if (!isSure) return false;
        await shop.Stage.Close();
        return true;
    }

    static int Held(int item) => WorldManager.Instance?.GetItemInventryCount(item) ?? 0;

    static Dialog List(bool isSold, Action<int?> answer)
    {
        var dialog = Ui.Dialog(Icons.Ball, GameText.GetText("Label_Duel_ChooseItems"), "", Ui.Grid(828, 186, 16, 1, [.. duelItemIDs.Select(Choice)]));
        dialog.AddClose().Pin(Corner.TopRight, 22, 34, 112, 112);
        return dialog;

        Row Choice(int item)
        {
            var row = Row(item, isSold);
            row.Button!.OnReactionComplete = _ => answer(item);
            return row;
        }
    }
}
