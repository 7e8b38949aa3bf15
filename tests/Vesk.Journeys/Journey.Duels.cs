using Kiln;
using Vesk.Contract;
using Vesk.Duel;
using Vesk.Stadium;
using Vesk.Tests.Duel;

namespace Vesk.Journeys;

/// <content>Duels, from the choice of items to the way back.</content>
public abstract partial class Journey
{
    /// <summary>Of the clock on the wall, for a whole duel.</summary>
    static readonly TimeSpan match = TimeSpan.FromMinutes(3);

    static DuelSystem? Duel => Scenes.First<DuelSystem>();

    /// <summary>Plays whoever has been chosen, with a picture now and then.</summary>
    /// <param name="result">How each round is judged, however good the hand was.</param>
    protected async Task PlayDuel(string name, Temper temper, GAME_RESULT_STATUS result)
    {
        await See("Choose items");
        // Only developers decide duels. Nothing else shall look different.
        var wasDeveloper = SystemSetting.IsDeveloper;
        SystemSetting.IsDeveloper = true;
        await Press("Start duel");
        Assert.True(await Visitor.Waits(() => Duel != null), "No duel begins.");
        SystemSetting.IsDeveloper = wasDeveloper;
        var judge = Duel!.Debug!;
        judge.DuelResult = result;
        judge.Text.Actor.ActiveSelf = false;
        await FinishDuel(name, temper);
    }

    protected async Task FinishDuel(string name, Temper temper)
    {
        Assert.True(await Visitor.Waits(() => Duel != null), "No duel begins.");
        var hand = new Hand(temper);
        for (var end = DateTime.UtcNow + match; Duel != null;)
        {
            Assert.True(DateTime.UtcNow < end, "The duel has no end.");
            var picture = Time.UnscaledNow + 3;
            await Visitor.Waits(() =>
            {
                hand.Act();
                return Duel == null || Time.UnscaledNow > picture;
            });
            Keep(name);
        }
    }

    /// <summary>Throws no card, reads what comes, and is back in the stadium at the end.</summary>
    protected async Task SitOut(string name)
    {
        for (var end = DateTime.UtcNow + 2 * match; ;)
        {
            Assert.True(DateTime.UtcNow < end, "It has no end.");
            await Visitor.Rests(1.5);
            Keep(name);
            if (Scenes.First<StadiumMenuController>() != null) return;
            await Visitor.Touches(Screen.Size / 2);
            await Visitor.Rests(1);
            if (Scenes.All<SimpleButtonBase>().LastOrDefault(button => button.Actor.Name is "Button Close" or "Button Continue") is { } close) await Visitor.Touches(close.Rect.ScreenCenter());
        }
    }
}
