/*
 * Drives the list from which a player picks the items to bring into duels, and checks what ends up
 * in the shared WorldManager.DuelUseItemID. Each test opens the list with Setup, presses the add
 * button, picks a row of the item dialog and answers the dialogs that follow. The constructor
 * builds the list on its own canvas and fixes the stock at five balls and no red ones, which the
 * tests rely on or change through Hold.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Duel;
using Vesk.Tests.Screens;

namespace Vesk.Tests.Duel;

/// <summary>The items that somebody keeps chosen for duels.</summary>
public sealed class ChosenItemsTests : ShopTest
{
    const int Balls = LocalItemUtility.ENERGY_BALL, Red = LocalItemUtility.RED_HIGH_ENERGY;

    readonly DuelItemSelectControllerUI list;

    public ChosenItemsTests()
    {
        var canvas = Ui.Canvas("Chosen", CanvasOrder.Menu);
        Scenes.Open[0].Add(canvas.Actor);
        list = DuelItemSelectControllerUI.Build(Shop).On(canvas);
        // The chosen items are static and outlive a test, so a choice left by an earlier one would
        // spoil the comparisons.
        WorldManager.DuelUseItemID.Clear();
        Hold(Balls, 5);
        Hold(Red, 0);
    }

    [Fact]
    public void A_thing_is_chosen_once_and_can_be_left_behind()
    {
        list.Setup(retryDisp: false);
        // The second pass chooses the same item again, and the list must still hold it once.
        for (var i = 0; i < 2; i++)
        {
            Press(list.ItemAddButton);
            PressRow(Balls);
            Answer("Word_Select");
            StepUntil(() => !Shop.Actor.AllInChildren<Dialog>().Any());
            Step();
            Assert.Equal([Balls], WorldManager.DuelUseItemID);
        }
        Press(Assert.Single(Rows).Button!);
        Answer("Word_Cancel");
        StepUntil(() => WorldManager.DuelUseItemID.Count == 0);
        Step();
        Assert.Empty(Rows);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(Balls), InlineData(Red)]
    public void What_is_missing_is_bought_on_the_spot(int item)
    {
        Hold(item, 0);
        list.Setup(retryDisp: false);
        Press(list.ItemAddButton);
        PressRow(item);
        PressPrice(COIN_TYPE.Paid);
        Answer("Word_Buy");
        Answer("Close");
        PressRow(item);
        Answer("Word_Select");
        StepUntil(() => WorldManager.DuelUseItemID.Contains(item));
        // The stock started at zero, so it must now equal the number in the offer's first entry.
        Assert.Equal(MasterDataManager.Instance!.FindOfferOf(item)!.ItemList![0]!.Number, World.GetItemInventryCount(item));
    }

    [Fact]
    public void Between_rounds_nothing_is_sold()
    {
        list.Setup(retryDisp: true);
        Press(list.ItemAddButton);
        // Nothing is held of Red and five of Balls, so with retryDisp only the latter can be
        // pressed.
        Assert.False(Row(Red).Button!.Enabled);
        Assert.True(Row(Balls).Button!.Enabled);
    }

    IEnumerable<Row> Rows => list.ScrollView.Content.Actor.AllInChildren<Row>();

    void Hold(int item, int number)
    {
        Await(Manager.TestSetUserItem(Manager.GetUserKey(), item, number));
        // The stock was changed on the server, so the client has to fetch it before a dialog shows
        // it.
        Await(World.FetchPurse());
    }

    void PressRow(int item) => Press(Row(item).Button!);

    /// <summary>Of the dialog with all four.</summary>
    Row Row(int item) => Wait(() => Front()?.Actor.AllInChildren<Row>().ElementAtOrDefault(item - Balls));
}
