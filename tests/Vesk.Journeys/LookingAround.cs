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
            await Reads("Event");

            await Press("Menu");
            await Answers("Teams", "Street team");
            await PressIcon("close");
            await Answers("Shop", "Sets");
            await PressIcon("close");
            await Reads("News");
            await Press("Options");
            await Reads("Help");
            await Reads("Credits");
            await Reads("Licences");
            await Press("Terms and privacy");
            await Reads("Privacy policy");
        });
        Assert.Empty(TakeErrors());
    }

    async Task Answers(string entry, string answer)
    {
        await Press(entry);
        await See(answer);
    }

    /// <summary>Opens a page of the server and closes it again.</summary>
    async Task Reads(string entry)
    {
        await Press(entry);
        Assert.True(await Visitor.Waits(() => Kiln.Scenes.First<CommonWebViewDialog>()?.View.Address != null), $"{entry} opened no page.");
        await Visitor.Rests(1);
        Keep(entry);
        await PressIcon("close");
        Assert.True(await Visitor.Waits(() => Kiln.Scenes.First<CommonWebViewDialog>() == null), $"{entry} did not close.");
    }
}
