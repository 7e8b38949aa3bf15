/*
 * Asks whether to spend a ticket on another duel with the same opponent.
 * OpenUseRevengeTicketDialog repeats RevengeDialog after a purchase until the user declines or
 * holds a ticket to use. UseTicket then checks that the opponent is still there and asks the
 * server, and its result goes back to the caller.
 */
namespace Vesk.Stadium;

/// <content>A ticket lets the user face an opponent again after a defeat.</content>
public sealed partial class StadiumItemDialogs
{
    /// <param name="permits">Tickets already used against this opponent. Each makes the user stronger.</param>
    /// <returns>The earlier duels, with one more permit; null if no ticket was used.</returns>
    public async Task<GameSessionHistoryValue[]?> OpenUseRevengeTicketDialog(DuelPlayerPopSlot opponent, int permits)
    {
        try
        {
            await Own(World.FetchPurse());
            var ticket = World.ItemOf(ITEM_TYPE.RevengeTicket);
            while (await Own(Stage.Ask(false, answer => RevengeDialog(ticket, permits, answer))))
            {
                // The same count labels the button, so a yes means using if a ticket is held and
                // buying otherwise. A use ends the loop whether or not it succeeds.
                if (World.GetItemInventryCount(ticket.ItemId) > 0) return await UseTicket(ticket, opponent);
                await Own(Purchases.OpenItemBuyDialog(Tables.GetShopItemIDByItemID(ticket.ItemId), BuyPlace.Global));
            }
            return null;
        }
        finally
        {
            // Runs on every way out, including exceptions. Closing isn't awaited, so it doesn't
            // hold up the result.
            if (this.IsAlive()) Run(Stage.Close);
        }
    }

    /// <summary>The opponent may leave while the user decides; the ticket isn't used then.</summary>
    async Task<GameSessionHistoryValue[]?> UseTicket(MD_ItemMaster ticket, DuelPlayerPopSlot opponent)
    {
        var isThere = opponent.IsAt(Time.UtcNow);
        // Without the opponent, no request is sent. An accepted ticket without histories gives an
        // empty array, as null means that none was used.
        if (isThere && await Own(Server.UseRevengeTicket(Stadium.StadiumKey, opponent.PlayerKey)) is { Ok: true } answer) return answer.Histories ?? [];
        await Own(Stage.Tell(isThere ? GameText.GetText("Word_NotUseMessage", ticket.Names.ToLString()) : GameText.GetText("Revenge_Cancel"), sound: UiSound.Back));
        return null;
    }

    internal static Dialog RevengeDialog(MD_ItemMaster ticket, int permits, Action<bool> answer)
    {
        var (held, now) = (World.GetItemInventryCount(ticket.ItemId), World.UserDetail?.DuelParameter?.Cp ?? 0);
        var (power, then) = DialogParts.Compare(Draw.Icon(Icons.Boost, 54, Palette.TextOnLight, Palette.Turf500), GameText.GetText("Label_Common_Cp"), now);
        // Counts the ticket in question as well: with 2 used before, the strength for 3 is shown.
        then.ShowAfter(StrengthWith(permits + 1, now));
        return Ui.ItemDialog(LoadAssetUtility.LoadItemIcon(ticket.ItemId), "×" + held.Show(), ticket.Names.ToLString(), GameText.GetText("Label_Stadium_RevengeQuestion"), power,
            DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(false)),
            DialogStage.Button(ButtonKind.Primary, GameText.GetText(held > 0 ? "Word_Use" : "Word_Buy"), () => answer(true), sound: UiSound.Press));
    }

    /// <summary>
    /// The number of tickets is the index of the rate, and numbers past the end take the last one:
    /// 5 tickets with three rates use rates[2]. A strength of 1000 at a rate of 1.2 becomes 1200,
    /// unless the configured maximum is lower. Without rates the strength stays as it is.
    /// </summary>
    static int StrengthWith(int tickets, int cp) => Tables.GetConfigDataValue() is { RevengeTicketCpBoosterRateList: { Length: > 0 } rates } config
        ? Math.Min((int)Math.Round(cp * rates[Math.Min(tickets, rates.Length - 1)]), config.CpBoosterMaxCp)
        : cp;
}
