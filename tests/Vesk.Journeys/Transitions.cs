/*
 * Records the passages from one screen to the next during a whole evening: title, terms, gate,
 * duel, its end and the way back to the map. Each Record gets a name and a piece of script, and
 * the pieces follow each other in one run, each beginning where the last one ended. What lies
 * between them, such as the notices and the middle of the duel, is played outside any recording.
 * The rests at the end of each piece let the last transition run out before the recording stops.
 */
using Kiln;
using Vesk.Duel;
using Vesk.Stadium;

namespace Vesk.Journeys;

/// <summary>
/// The letters at the front of the names keep the recordings in the order of the evening when they
/// are sorted by name.
/// </summary>
public sealed class Transitions : Journey
{
    static StadiumMenuController Visit => Scenes.First<StadiumMenuController>()!;

    [Fact]
    public void An_evening()
    {
        Play(async () =>
        {
            await Record("a title", async () =>
            {
                Assert.True(await Visitor.Sees("Tap to kick off"));
                await Visitor.Rests(2.5);
            });
            await Record("b terms", async () =>
            {
                await Press("Tap to kick off");
                await Press("Accept");
                await Press("OK");
                Assert.True(await Visitor.Sees("Play on this computer"));
                await Visitor.Rests(1);
                await Press("Play on this computer");
                // Ends with the notices loaded but unread, because reading them belongs to no
                // recording and is done right after.
                Assert.True(await Visitor.Waits(() => Scenes.IsLoaded(SceneNames.Notices)));
                await Visitor.Rests(3);
            });
            await ReadNotices();
            await Record("c gate", async () =>
            {
                await Gate.Enter(Visitor);
                Assert.True(await Visitor.Sees("Check-in bonus"));
                await Visitor.Rests(1);
                await Press("Close");
                // The people appear some time after the bonus is closed, so the last rest begins
                // only when they are shown.
                await Visitor.Waits(() => Visit.Figures.IsShown);
                await Visitor.Rests(2);
            });
            await Record("d duel", async () =>
            {
                await Press("Start duel");
                Assert.True(await Visitor.Waits(() => Scenes.First<DuelPreparingController>() is { IsInitialized: true, Errand.IsBusy: false }));
                await Press("Choose items");
                await Press("Start duel");
                Assert.True(await Visitor.Waits(() => Scenes.First<DuelSystem>() != null));
                await Visitor.Rests(8);
            });
            // Kept from here on, since the two waits below concern this one duel: first its cards
            // have to be in play, then its table has to be put away. Only then does the recording
            // of the end begin.
            var system = Scenes.First<DuelSystem>()!;
            await Visitor.Waits(() => system.Cards.IsPlaying);
            await Visitor.Waits(() => !system.Table.ActiveSelf);
            await Record("e end", async () =>
            {
                // Goes on until the stadium's menu is there again, for four minutes by the
                // computer's clock at most. Each round takes about 2.5 seconds, so that is fewer
                // than a hundred rounds.
                for (var end = DateTime.UtcNow.AddMinutes(4); Scenes.First<StadiumMenuController>() == null;)
                {
                    Assert.True(DateTime.UtcNow < end, "The duel has no end.");
                    await Visitor.Rests(1.5);
                    // A touch in the middle moves on whatever waits for a tap. The button looked
                    // for afterwards covers the screens that need a button instead.
                    await Visitor.Touches(Screen.Size / 2);
                    await Visitor.Rests(1);
                    // The last button of either name is taken when several are loaded. If there is
                    // none, the round ends without a second touch.
                    if (Scenes.All<SimpleButtonBase>().LastOrDefault(button => button.Actor.Name is "Button Close" or "Button Continue") is { } close) await Visitor.Touches(close.Rect.ScreenCenter());
                }
                await Visitor.Waits(() => Visit.Figures.IsShown);
                await Visitor.Rests(2);
            });
            await Record("f leave", async () =>
            {
                await PressIcon("close");
                Assert.True(await Visitor.Sees("Menu"));
                await Visitor.Rests(2);
            });
        });
    }
}
