/*
 * Opens the entries of the map, the menu and the options one after the other in a single journey.
 * Answers is for entries that show a text within the game and leaves them open, so the caller has
 * to close them where the next step needs it. Reads is for entries that open a web page, and it
 * closes the page itself.
 */
using Kiln;
using Vesk.Home;
using Vesk.Map;

namespace Vesk.Journeys;

/// <summary>Every entry of the map, the menu and the options opens something, or says that it comes later.</summary>
public sealed class LookingAround : Journey
{
    [Fact]
    public void Each_entry_answers()
    {
        Play(async () =>
        {
            await JoinIn();
            await Answers("Missions", "First steps");
            await PressIcon("close");
            var place = ZRMapMain.Instance!.LatLng;
            // Whoever scrolls by keys doesn't walk on below the page.
            await Reads("Event", () => new Typist(Visitor).Hold(Key.Down, 1));
            Assert.Equal(place, ZRMapMain.Instance.LatLng);

            await Press("Menu");
            await Answers("Teams", "Street team");
            await PressIcon("close");
            await Answers("Shop", "Sets");
            await PressIcon("close");
            // Checked before reading, since otherwise the wait for the news to be gone would prove
            // nothing.
            Assert.True(HasNews, "Nothing is new.");
            await Reads("News");
            Assert.True(await Visitor.Waits(() => !HasNews), "What was read is still new.");
            await Press("Options");
            await Reads("Help");
            await Reads("Credits");
            await Reads("Licences");
            await Press("Terms and privacy");
            await Reads("Privacy policy");
        });
        Assert.Empty(TakeErrors());
    }

    /// <summary>
    /// A missing badge and a badge with an empty text both mean that nothing is new.
    /// </summary>
    static bool HasNews => Scenes.First<MainMenuController>()!.NewsButton.Actor.GetInChildren<Badge>() is { Text.Length: > 0 };

    async Task Answers(string entry, string answer)
    {
        await Press(entry);
        await See(answer);
    }

    /// <summary>Opens a page of the server and closes it again.</summary>
    async Task Reads(string entry, Func<Task>? meanwhile = null)
    {
        await Press(entry);
        Assert.True(await Visitor.Waits(() => Scenes.First<CommonWebViewDialog>()?.View.Address != null), $"{entry} opened no page.");
        await Visitor.Rests(1);
        // Runs while the page is still open, so that what it does can be checked against the map
        // below.
        if (meanwhile != null) await meanwhile();
        Keep(entry);
        await PressIcon("close");
        Assert.True(await Visitor.Waits(() => Scenes.First<CommonWebViewDialog>() == null), $"{entry} did not close.");
    }
}
