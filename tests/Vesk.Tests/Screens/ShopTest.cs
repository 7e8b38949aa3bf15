using System.Runtime.CompilerServices;
using Kiln;
using Vesk.Contract;
using Vesk.Tests.Api;

namespace Vesk.Tests.Screens;

/// <summary>Somebody with coins at a real server, and a hand that reads what stands on the buttons of dialogs.</summary>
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
        get
        {
            EnterGame();
            return shop;
        }
    }

    protected static WorldManager World => WorldManager.Instance!;

    protected void Give(int freeCoins, int paidCoins)
    {
        Await(Manager.TestSetFreeCoin(Manager.GetUserKey(), freeCoins));
        Await(Manager.TestSetPaidCoin(Manager.GetUserKey(), paidCoins));
        Await(World.FetchPurse());
    }

    protected void Choose(int number) => Wait(() => Shop.Actor.GetInChildren<Stepper>())!.Value = number;

    protected void Sees(string textID) => StepUntil(() => Front() is { } dialog && dialog.Actor.AllInChildren<Label>().Any(label => label.Text.Contains(GameText.GetText(textID))), 5);

    protected void PressPrice(COIN_TYPE coin) => Press(Wait(() =>
    {
        var prices = Front()?.Actor.AllInChildren<SimplePressButton>().Where(button => button.Rect.Height == 190);
        return coin == COIN_TYPE.Free ? prices?.FirstOrDefault() : prices?.LastOrDefault();
    })!);

    protected void Press(string textID) => Press(Wait(() => Buttons().LastOrDefault(button => button.Get<ButtonFace>()?.Text == GameText.GetText(textID)))!);

    protected void PressClose() => Press(Wait(() => Buttons().LastOrDefault(button => button.Get<ButtonFace>()?.Text == SystemText.GetText("Close")))!);

    protected void Leave() => Press(Wait(() => Front()?.CloseButton)!);

    /// <summary>The dialog that has opened and isn't closing.</summary>
    protected Dialog? Front() => Shop.Actor.AllInChildren<Dialog>().LastOrDefault(dialog => dialog.Panel.IsOpen());

    protected IEnumerable<SimplePressButton> Buttons() => Front()?.Actor.AllInChildren<SimplePressButton>() ?? [];

    protected new void Press(Component button)
    {
        StepUntil(() => Locks == 0);
        base.Press(button);
    }

    protected T? Wait<T>(Func<T?> find, [CallerArgumentExpression(nameof(find))] string what = "") where T : class
    {
        // One dialog makes room for the next, and nobody pays with a double click.
        var frames = 0;
        StepUntil(() => frames++ >= 60 && find() != null && Locks == 0, 8, what: what);
        return find();
    }
}
