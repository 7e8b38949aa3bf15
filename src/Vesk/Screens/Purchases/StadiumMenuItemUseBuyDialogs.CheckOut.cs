/*
 * Takes an order through its final confirmation. CheckOut shows CheckDialog and, once the user
 * agrees, compares coins with the price, sends the order, reloads the purse and tells the result.
 * After a failure it usually shows the dialog again, built from the current numbers. The optional
 * room lets extensions take the same path, with their own comparison and messages.
 */
namespace Vesk;

/// <content>Price, coins and stock before and after; then the server decides.</content>
public sealed partial class StadiumMenuItemUseBuyDialogs
{
    /// <param name="room">What the purchase enlarges, if it doesn't go into the bag.</param>
    /// <returns>True if it was bought, false if there is no point in trying again, null if the user goes back.</returns>
    async Task<bool?> CheckOut(Order order, BuyPlace place, ExtensionType? room = null)
    {
        while (await Ask(false, answer => CheckDialog(order, room, answer)))
        {
            // Too few coins are refused here without asking the server, and the user is led back
            // to the dialog.
            if (CoinsOf(order.Coin) < order.Price)
            {
                UiSound.Play(UiSound.Refused);
                await Tell(GameText.GetText("Item_NoBuyZRZCMessage"));
                continue;
            }
            // Has to be read before the purchase: TellGrown needs the old numbers to compare with,
            // and a non-null value marks an extension below.
            var before = room is { } growing ? Room.Of(growing) : null;
            var answer = await Own(place.Buy(order));
            // Also after a refusal, so that the next pass of the loop compares the price with
            // fresh coins.
            await Own(World.FetchPurse());
            UiSound.Play(answer is { Ok: true } ? "Coin" : UiSound.Refused);
            if (answer is { Ok: true })
            {
                await (before != null ? TellGrown(before, order.Offer) : TellBought(order));
                return true;
            }
            var refusal = answer?.ErrorCode ?? default;
            await Tell(before != null && refusal == ERROR_CODE.UserItemLimitOfItemTotalCount ? GameText.GetText(before.CantGrow) : Refusal.Of(answer, "Label_Shop_Refused"));
            // This limit ends the checkout; after other refusals, or no answer at all, the dialog
            // comes back.
            if (refusal == ERROR_CODE.UserItemLimitOfItemNum) return false;
        }
        return null;
    }

    internal static Dialog CheckDialog(Order order, ExtensionType? room, Action<bool> answer)
    {
        var offer = order.Offer;
        var coins = CoinsOf(order.Coin);
        var (coinStrip, coinsAfter) = DialogParts.Compare(Draw.Coin(order.IsPaid), GameText.GetText("Label_Shop_Coins"), coins);
        // Can go below zero: 100 coins and a price of 300 give -200.
        coinsAfter.ShowAfter(coins - order.Price);
        List<Actor> parts = [DialogParts.Price(order.IsPaid, order.Price, 118).Line, coinStrip];
        if (room is { } growing)
        {
            var now = Room.Of(growing);
            var (strip, after) = DialogParts.Compare(IconOf(offer), GameText.GetText(now.Caption), now.Now);
            after.ShowAfter(Math.Min(now.Limit, now.Now + StepOf(offer)));
            parts.Add(strip);
        }
        else if (offer.ItemList is [{ } item])
        {
            // Only for an offer of exactly one kind of item. With 2 held and 3 sets of 5, the
            // strip goes from 2 to 17.
            var held = World.GetItemInventryCount(item.ItemId);
            var (strip, after) = DialogParts.Compare(LoadAssetUtility.LoadItemIcon(item.ItemId), GameText.GetText("Label_Shop_Stock"), held);
            after.ShowAfter(held + order.ItemCount);
            parts.Add(strip);
        }
        // Stays pressable with too few coins, in the secondary style; CheckOut then explains the
        // refusal.
        var buy = DialogStage.Button(coins < order.Price ? ButtonKind.Secondary : ButtonKind.Primary, GameText.GetText("Word_Buy"), () => answer(true), sound: UiSound.Confirm);
        // Gives the user time to read before paying.
        buy.Actor.GetOrAdd<TapGesture>().GuardSeconds = 0.8;
        return Ui.ItemDialog(IconOf(offer), order.Count > 1 ? "×" + order.Count.Show() : "", NameOf(offer), "", DialogParts.Stack(20, [.. parts]),
            DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(false)), buy);
    }

    Task TellBought(Order order)
    {
        var name = NameOf(order.Offer);
        return Tell(order.Count == 1 ? GameText.GetText("Word_PurchasedMessage", name) : GameText.GetText("Word_BoughtCount", name, order.Count.Show()), icon: Icons.Check);
    }

    static int CoinsOf(COIN_TYPE coin) => coin == COIN_TYPE.Paid ? World.GetUserTotalCoinPaid() : World.GetUserTotalCoinFree();
}
