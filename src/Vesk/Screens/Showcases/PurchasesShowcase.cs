/*
 * Puts the dialogs of a purchase side by side, one per quarter, by calling their builders
 * directly, so no purchase is carried out.
 */
namespace Vesk;

/// <summary>From an offer to the bag: how many, the check, and more room.</summary>
sealed class PurchasesShowcase() : GameShowcase("Purchases")
{
    const int Balls = 1010001, Locker = 1040010;

    protected override void Fill(Actor page)
    {
        var tables = MasterDataManager.Instance!;
        var balls = tables.GetShopItemMaster(Balls)!;
        // The parameter type is written out because null alone doesn't tell the compiler what Ask
        // returns.
        Quarter(page, 0).Ask(null, (Action<Order?> answer) => StadiumMenuItemUseBuyDialogs.OfferDialog(balls, isSet: false, answer)).Forget();
        // Checks an order of three for free coins.
        Quarter(page, 1).Ask(false, answer => StadiumMenuItemUseBuyDialogs.CheckDialog(new(balls, 3, COIN_TYPE.Free), null, answer)).Forget();
        Quarter(page, 2).Ask(0, (Action<int> answer) => StadiumMenuItemUseBuyDialogs.BagDialog(answer)).Forget();
        Quarter(page, 3).Ask(null, (Action<Order?> answer) => StadiumMenuItemUseBuyDialogs.OfferDialog(tables.GetShopItemMaster(Locker)!, isSet: true, answer)).Forget();
    }
}
