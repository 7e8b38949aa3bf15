namespace Vesk.Stadium;

/// <content>A ticket lets the user play once more against somebody who has beaten him.</content>
public sealed partial class StadiumItemDialogs
{
    /// <returns>The former duels, with one more permit; null if no ticket was used.</returns>
    public async Task<GameSessionHistoryValue[]?> OpenUseRevengeTicketDialog(DuelPlayerPopSlot opponent)
    {
        if (Tables.ItemMasterList.FirstOrDefault(item => item.ItemType == ITEM_TYPE.RevengeTicket) is not { } ticket) return null;
        try
        {
            await Own(World.FetchPurse());
            while (await Own(Stage.Ask(false, answer => RevengeDialog(ticket, answer))))
            {
                if (World.GetItemInventryCount(ticket.ItemId) > 0) return await UseTicket(ticket, opponent);
                await Own(Purchases.OpenItemBuyDialog(Tables.GetShopItemIDByItemID(ticket.ItemId), BuyPlace.Global));
            }
            return null;
        }
        finally
        {
            if (this.IsAlive()) Run(Stage.Close);
        }
    }

    /// <summary>He may have left while the user made up his mind; then the ticket stays where it is.</summary>
    async Task<GameSessionHistoryValue[]?> UseTicket(MD_ItemMaster ticket, DuelPlayerPopSlot opponent)
    {
        var isThere = opponent.IsAt(Time.UtcNow);
        if (isThere && await Own(Server.UseRevengeTicket(Stadium.StadiumKey, opponent.PlayerKey)) is { Ok: true } answer) return answer.Histories ?? [];
        await Own(Stage.Tell(isThere ? GameText.GetText("Word_NotUseMessage", ticket.Names.ToLString()) : GameText.GetText("Revenge_Cancel")));
        return null;
    }

    internal static Dialog RevengeDialog(MD_ItemMaster ticket, Action<bool> answer)
    {
        var held = World.GetItemInventryCount(ticket.ItemId);
        var power = DialogParts.Strip(Draw.Icon(Icons.Boost), GameText.GetText("Label_Common_Cp"), value: (World.UserDetail?.DuelParameter?.Cp ?? 0).Show());
        return Ui.ItemDialog(LoadAssetUtility.LoadItemIcon(ticket.ItemId), "×" + held.Show(), ticket.Names.ToLString(), GameText.GetText("Label_Stadium_RevengeQuestion"), power,
            DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(false)),
            DialogStage.Button(ButtonKind.Primary, GameText.GetText(held > 0 ? "Word_Use" : "Word_Buy"), () => answer(true)));
    }
}
