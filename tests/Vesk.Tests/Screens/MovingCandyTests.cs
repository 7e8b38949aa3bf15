using System.Runtime.CompilerServices;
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
        Choose("Word_Buy");
        Press(Wait(() => Front()?.CloseButton)!);
        Sees("Word_lItemNotInventoryBuy");
        Choose("Word_Buy");
        Press(Wait(() => Front()?.Actor.AllInChildren<SimplePressButton>().LastOrDefault(button => button.Rect.Height == 190))!);
        foreach (var answer in new[] { "Word_Buy", "Label_Common_Close", "Word_Use", "Label_Common_Close" }) Choose(answer);
        Await(walking);
        var end = World.MovingCandyInfo!.EndTime;

        Await(Connection.TestSetUserItem(Connection.GetUserKey(), Candy, 1));
        walking = WearOff();
        Choose("Word_Use");
        Sees("MovingCandy_AlreadyUse");
        Choose("Label_Common_Close");
        Await(walking);
        Assert.Equal((MovingCandyState.Validity, 1), (World.CheckMovingCandyEnable(), World.GetItemInventryCount(Candy)));
        Assert.Equal(end, World.MovingCandyInfo.EndTime, TimeSpan.FromMinutes(1));
        Assert.Empty(Errors);

        Task WearOff()
        {
            World.MovingCandyInfo = new() { EndTime = Time.UtcNow };
            var notice = dialogs.NoticeMovingDisable();
            Choose("Word_Lengthen");
            return notice;
        }
    }

    void Sees(string text) => Wait(() => Front()?.Actor.AllInChildren<Label>().FirstOrDefault(label => label.Text == GameText.GetText(text)));

    void Choose(string text) => Press(Wait(() => Front()?.Actor.AllInChildren<SimplePressButton>().FirstOrDefault(button => button.Get<ButtonFace>()?.Text == GameText.GetText(text)))!);

    /// <summary>One dialog makes room for the next.</summary>
    T? Wait<T>(Func<T?> find, [CallerArgumentExpression(nameof(find))] string what = "") where T : class
    {
        var frames = 0;
        StepUntil(() => frames++ > 30 && Locks == 0 && find() != null, what: what);
        return find();
    }
}
