/*
 * Plays clumsy input against the map and the shop and checks that it has one effect or none. The
 * steps share one run of the game and build on each other: ZoomMap and TouchTwo need the bare map,
 * SlipInShop leaves the shop open, and BuyOnce goes on from there and closes everything. The
 * pointers are fields, so a finger pressed in one step must be released before the next step uses
 * it.
 */
using System.Numerics;
using Kiln;
using Vesk.Desktop;
using Vesk.Economy;
using Vesk.Map;

namespace Vesk.Journeys;

/// <summary>Two fingers at once, one that slips, a wheel, a right button, a double click: nothing happens twice or by accident.</summary>
public sealed class ClumsyHands : Journey
{
    /// <summary>
    /// The numbers keep the two fingers apart, so that both can be down at once. The right button
    /// is a pointer of its own with the number of the second mouse button.
    /// </summary>
    readonly TestPointer first = new(pointer: 1), second = new(pointer: 2), mouse = new(), right = new(pointer: InputQueue.SecondMouseButton);

    static MapUIController Map => Scenes.First<MapUIController>()!;
    static float Zoom => ZRMapMain.Instance!.MapOrbit.Zoom;

    [Fact]
    public void Slips_are_harmless()
    {
        Play(async () =>
        {
            await JoinIn();
            await ZoomMap();
            await TouchTwo();
            await SlipInShop();
            await BuyOnce();
        });
        Assert.Empty(TakeErrors());
    }

    async Task ZoomMap()
    {
        var middle = Screen.Size / 2;
        var zoom = Zoom;
        first.Press(middle - new Vector2(20, 0));
        second.Press(middle + new Vector2(20, 0));
        // Twelve steps of 10 on either side: the fingers begin 40 apart and end 280 apart, 2 * (20
        // + 120). The rest between the steps makes it a movement over several frames instead of
        // one jump.
        for (var i = 1; i <= 12; i++)
        {
            await Visitor.Rests(0.03);
            first.MoveTo(middle - new Vector2(20 + 10 * i, 0));
            second.MoveTo(middle + new Vector2(20 + 10 * i, 0));
        }
        first.Release();
        second.Release();
        await Visitor.Rests(1);
        // A smaller Zoom is a closer map. Spreading must lower it, and the wheel must raise it
        // again from the value taken in between.
        Assert.True(Zoom < zoom, "Spread fingers don't bring the map closer.");
        zoom = Zoom;
        for (var i = 0; i < 4; i++) KilnHost.Current.Input.Wheel(middle, new(0, -1));
        await Visitor.Rests(1);
        Assert.True(Zoom > zoom, "The wheel doesn't move the map away.");
    }

    /// <summary>One screen opens, never two, and none for a finger that has left its button or a right button.</summary>
    async Task TouchTwo()
    {
        var (menu, missions) = (Find("Menu"), Find("Missions"));
        right.Click(menu);
        first.Press(missions);
        await Visitor.Rests(0.1);
        // The finger goes down on the button but is lifted in the middle of the screen, so this
        // must not count as a press.
        first.MoveTo(Screen.Size / 2);
        first.Release();
        await Visitor.Rests(1);
        Assert.False(Map.IsCovered, "A slip has opened something.");

        first.Press(menu);
        second.Press(missions);
        await Visitor.Rests(0.1);
        first.Release();
        second.Release();
        await Visitor.Rests(2);
        Keep("Two fingers");
        // Either button may win. A count of 0 would mean that both touches were lost, 2 that both
        // screens have opened.
        Assert.Equal(1, new[] { SceneNames.MainMenu, SceneNames.Mission }.Count(Scenes.IsLoaded));
        await CloseAll();
    }

    /// <summary>A finger that begins on an offer moves the list, also when it leaves that, and buys nothing.</summary>
    async Task SlipInShop()
    {
        await Press("Menu");
        await Press("Shop");
        await See("Sets");
        await Visitor.Rests(1);
        var offer = Find("Training camp");
        var before = offer.Rect.ScreenCenter();
        first.Press(offer);
        for (var i = 0; i < 10; i++)
        {
            await Visitor.Rests(0.03);
            // Ten steps of a fourteenth make about 71 % of the screen's height, so the finger
            // leaves the offer it began on while the list has to go on following it.
            first.MoveTo(first.Place + new Vector2(0, Screen.Height / 14f));
        }
        first.Release();
        await Visitor.Rests(1.5);
        Assert.True(offer.Rect.ScreenCenter().Y > before.Y + 50, "The list stays where it was.");
        // A slip that had set off a purchase or opened something could show here as a lock on the
        // input.
        Assert.Equal(0, Locks);
        before = offer.Rect.ScreenCenter();
        for (var i = 0; i < 6; i++) KilnHost.Current.Input.Wheel(Screen.Size / 2, new(0, 1));
        await Visitor.Rests(1);
        Assert.True(offer.Rect.ScreenCenter().Y < before.Y, "The wheel doesn't move the list.");
        Keep("Shop");
    }

    async Task BuyOnce()
    {
        await Press("Items");
        await Visitor.Rests(1);
        // The cheapest offer that costs free coins; offers with a price of 0 are passed over.
        var offer = Scenes.All<ItemShop>().Select(cell => cell.Offer).Where(offer => offer.FreeCoinPrice > 0).MinBy(offer => offer.FreeCoinPrice)!;
        await Press(offer.Names!.ToLString());
        // Read before the first click, so that the comparison at the end notices a second
        // purchase: from 1000 coins and a price of 300, 700 must be left and not 400.
        var purse = WorldManager.Instance!.GetUserTotalCoinFree();
        var price = offer.FreeCoinPrice.Show();
        await See(price);
        // The list says the same while the question is on its way.
        await IsFree();
        Assert.True(await Visitor.Waits(() => Visitor.CanPress(price)), "Nothing can be bought.");
        // "Buy" appears under the price.
        await DoubleClick(Find(price), 0.35);
        await See("Buy");
        await DoubleClick(Find("Buy"), 0.08);
        await See("Close");
        await Press("Close");
        await Visitor.Rests(1);
        Keep("Bought");
        Assert.Equal(purse - offer.FreeCoinPrice, WorldManager.Instance.GetUserTotalCoinFree());

        // The shop lies over the main menu. The second click, 0.35 seconds later at the same
        // place, may close the shop's screen no further than that: the menu beneath must survive.
        await DoubleClick(Scenes.All<RoundButtonFace>().Last(button => button.Actor.Name == "Button close" && button.Rect.IsInReach()), 0.35);
        await Visitor.Rests(1);
        Keep("The menu is still there");
        Assert.Equal((false, true), (Scenes.IsLoaded(SceneNames.Shop), Scenes.IsLoaded(SceneNames.MainMenu)));
        await CloseAll();
    }

    async Task DoubleClick(Component button, double seconds)
    {
        // The place is measured once, before the first click. The second click therefore hits the
        // same spot even if the button has moved or gone and something else lies there.
        var place = button.Rect.ScreenCenter();
        for (var i = 0; i < 2; i++)
        {
            mouse.Press(place);
            mouse.Release();
            await Visitor.Rests(seconds);
        }
    }

    static Component Find(string text) => Visitor.Find(text) ?? throw new InvalidOperationException($"\"{text}\" can't be touched.");
}
