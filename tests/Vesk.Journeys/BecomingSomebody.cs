using Vesk.Api;

namespace Vesk.Journeys;

/// <summary>Name, figure, position and team of a new player, page by page at the real server.</summary>
public sealed class BecomingSomebody : Journey
{
    protected override bool IsDeveloper => true;

    [Fact]
    public void Each_step_ends_when_the_server_has_it()
    {
        Play(async () =>
        {
            await JoinIn();
            await Open("ProfileAvatar");
            await See("Who walks out?");
            await Visitor.Touches(new(390, 500));
            await Visitor.Rests(0.8);
            Keep("Chosen");
            await Press("OK");
            await See("Hair");
            foreach (var part in new[] { "Skin", "Hair", "Shirt", "Shorts", "Socks", "Boots" })
            {
                if (!Vesk.Desktop.Visitor.CanPress(part)) await Visitor.Drags(new(480, 180), new(-420, 0));
                await Press(part);
                await Visitor.Rests(1.2);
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
        });
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void A_club_is_found()
    {
        Play(async () =>
        {
            await JoinIn();
            await Open("ProfileTeam");
            await See("Europe");
            await Press("Europe");
            await See("Germany");
            await Press("Germany");
            await Visitor.Rests(1);
            Keep("League");
            await Press("Morgenrot-Liga");
            await Visitor.Rests(1);
            Keep("Team");
        });
        Assert.Empty(TakeErrors());
    }

    static async Task Open(string page)
    {
        KilnSceneManager.Instance.LoadScene(page);
        await Task.CompletedTask;
    }
}
