/*
 * Walks a new player through the pages ProfileName, ProfileAvatar, ProfilePosition and
 * ProfileTeam, one after another in a single run of the game. Open loads a page directly by its
 * scene name, the presses and waits do what a player would, and IsOver holds the run until that
 * page is no longer loaded. The order counts within a page too, because a press needs the button
 * that the step before has brought up. At the end no error may have been collected.
 */
using Kiln;

namespace Vesk.Journeys;

/// <summary>Name, figure, foot, position and team of a new player, step by step at the real server.</summary>
public sealed class BecomingSomebody : Journey
{
    protected override bool IsDeveloper => true;

    [Fact]
    public void Each_step_ends_when_the_server_has_it()
    {
        Play(async () =>
        {
            await JoinIn();

            Open("ProfileName");
            await See("What’s your name?");
            // Three spaces must count as no name: the page answers with a hint and stays open, so
            // the field can be filled a second time.
            Scenes.All<TextField>().Last().Text = "   ";
            await Press("That’s me");
            await See("Even a sub needs a name.");
            Scenes.All<TextField>().Last().Text = "Wilhelmina 🦊";
            await Press("That’s me");
            await Visitor.Rests(1);
            Keep("Name");
            await Press("Yes");
            await IsOver("ProfileName");

            Open("ProfileAvatar");
            await See("Who walks out?");
            await Visitor.Touches(new(390, 500));
            await Visitor.Rests(0.8);
            Keep("Chosen");
            await Press("OK");
            await See("Hair");
            foreach (var part in new[] { "Skin", "Hair", "Eyes", "Mouth", "Shirt", "Shorts", "Socks", "Boots" })
            {
                // The row of parts is wider than the screen. A part out of reach is brought in by
                // a drag of 420 to the left; one in reach is pressed straight away.
                if (!Vesk.Desktop.Visitor.CanPress(part)) await Visitor.Drags(new(480, 180), new(-420, 0));
                await Press(part);
                await Visitor.Rests(1.2);
                // 960 - 728 = 232, so the touch lands at (385, 232) for whichever part is open.
                await Visitor.Touches(new(385, 960 - 728));
                await Visitor.Rests(1.2);
                Keep(part);
                await Press("Take it");
                await Visitor.Rests(1);
            }
            Keep("Dressed");
            await Press("OK");
            await See("Ready for the team photo?");
            await Press("Yes");
            await See("Your better foot?");
            await Press("Left");
            await Visitor.Rests(0.5);
            Keep("Foot");
            await Press("OK");
            await Press("Yes");
            await IsOver("ProfileAvatar");

            Open("ProfilePosition");
            await See("Where do you play?");
            await Visitor.Rests(2);
            Keep("Positions");
            await Press("Centre-back");
            await Press("Yes");
            await IsOver("ProfilePosition");

            Open("ProfileTeam");
            await See("Europe");
            await Press("Europe");
            await See("Germany");
            await Press("Germany");
            await See("Morgenrot-Liga");
            await Press("Morgenrot-Liga");
            await See("Holunder 09");
            await Press("Holunder 09");
            await Visitor.Rests(1);
            Keep("Team");
            await Press("Yes");
            await IsOver("ProfileTeam");
        });
        Assert.Empty(TakeErrors());
    }

    static void Open(string page) => KilnSceneManager.Instance.LoadScene(page);

    /// <summary>
    /// A page that is still loaded when the wait gives up fails the test with its name.
    /// </summary>
    async Task IsOver(string page) => Assert.True(await Visitor.Waits(() => !Scenes.IsLoaded(page)), $"{page} never ended.");
}
