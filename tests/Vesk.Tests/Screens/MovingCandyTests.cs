/*
 * Walks through the notice that the candy has run out, twice, against the server. The first time
 * the user has none and buys one on the way; the second time one is in the bag, but the server
 * still counts the earlier one as working. Each walk ends when the task of the notice completes.
 */
using Kiln;

namespace Vesk.Tests.Screens;

/// <summary>What follows when the candy has worn off.</summary>
public sealed class MovingCandyTests : ScreenTest
{
    const int Candy = 10024;

    static WorldManager World => WorldManager.Instance!;

    [Fact]
    public void A_walk_goes_on_with_a_candy_from_the_shop_or_with_one_that_still_works()
    {
        Begin();
        Await(Connection.TestSetPaidCoin(Connection.GetUserKey(), 1000));
        DeviceLocation.Start();
        StepUntil(() => DeviceLocation.Status == LocationStatus.Running);
        var dialogs = StadiumMenuItemUseBuyDialogs.Build();
        Scenes.Open[0].Add(dialogs.Actor);

        var walking = WearOff();
        Sees("Word_lItemNotInventoryBuy");
        Answer("Word_Buy");
        // Closing the price list leads back to the question, so the purchase can be begun a second
        // time.
        Press(Wait(() => Front()?.CloseButton));
        Sees("Word_lItemNotInventoryBuy");
        Answer("Word_Buy");
        Press(Wait(() => Prices().LastOrDefault()));
        foreach (var answer in new[] { "Word_Buy", "Label_Common_Close", "Word_Use", "Label_Common_Close" }) Answer(answer);
        Await(walking);
        var end = World.MovingCandyInfo!.EndTime;

        Await(Connection.TestSetUserItem(Connection.GetUserKey(), Candy, 1));
        walking = WearOff();
        Answer("Word_Use");
        Sees("MovingCandy_AlreadyUse");
        Answer("Label_Common_Close");
        Await(walking);
        Assert.Equal((MovingCandyState.Validity, 1), (World.CheckMovingCandyEnable(), World.GetItemInventryCount(Candy)));
        // The end time is the one from the first walk again, so the second candy was neither spent
        // nor added to it.
        Assert.Equal(end, World.MovingCandyInfo.EndTime, TimeSpan.FromMinutes(1));
        Assert.Empty(Errors);

        Task WearOff()
        {
            // Only the client's copy is set to expired; the server keeps its own end time, which
            // the second walk depends on.
            World.MovingCandyInfo = new() { EndTime = Time.UtcNow };
            var notice = dialogs.NoticeMovingDisable();
            Answer("Word_Lengthen");
            return notice;
        }
    }

    void Sees(string text) => Wait(() => Front()?.Actor.AllInChildren<Label>().FirstOrDefault(label => label.Text == GameText.GetText(text)));
}
