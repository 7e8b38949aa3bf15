/*
 * Prepares a connected user for shop tests: the constructor builds the dialogs, waits until the
 * device location is running and fills the purse. The helpers then drive the dialogs the way a
 * hand would, waiting for each control to appear before they use it.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Tests.Api;

namespace Vesk.Tests.Screens;

/// <summary>Somebody with coins at a real server, and a hand that pays.</summary>
public abstract class ShopTest : ConnectedTest
{
    readonly StadiumMenuItemUseBuyDialogs shop;

    protected ShopTest()
    {
        shop = ConnectWith(StadiumMenuItemUseBuyDialogs.Build);
        DeviceLocation.Start();
        StepUntil(() => DeviceLocation.Status == LocationStatus.Running);
        Give(freeCoins: 10_000, paidCoins: 1000);
    }

    protected StadiumMenuItemUseBuyDialogs Shop
    {
        // EnterGame runs on each read, so a test needs no call of its own before it uses the shop.
        get
        {
            EnterGame();
            return shop;
        }
    }

    protected static WorldManager World => WorldManager.Instance!;

    protected void Give(int freeCoins, int paidCoins)
    {
        // The purse is set at the server first and fetched afterwards, or World would still hold
        // the old coins.
        Await(Manager.TestSetFreeCoin(Manager.GetUserKey(), freeCoins));
        Await(Manager.TestSetPaidCoin(Manager.GetUserKey(), paidCoins));
        Await(World.FetchPurse());
    }

    protected void Choose(int number) => Wait(() => Shop.Actor.GetInChildren<Stepper>()).Value = number;

    protected void Sees(string textID) => StepUntil(() => Front() is { } dialog && dialog.Actor.AllInChildren<Label>().Any(label => label.Text.Contains(GameText.GetText(textID))), 5);

    protected void PressPrice(COIN_TYPE coin) => Press(Wait(() => coin == COIN_TYPE.Free ? Prices().FirstOrDefault() : Prices().LastOrDefault()));

    protected void Leave() => Press(Wait(() => Front()?.CloseButton));
}
