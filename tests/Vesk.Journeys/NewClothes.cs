/*
 * Walks through the user's own page, the locker and the choice of a club in one journey, and keeps
 * pictures on the way. Each press relies on the page the one before it has left, so steps can't be
 * moved alone. Where a text tells that a page is there, the journey waits for it; elsewhere it
 * rests for a moment.
 */
using Kiln;

namespace Vesk.Journeys;

/// <summary>From the map to the user's own locker and back: new clothes are seen everywhere.</summary>
public sealed class NewClothes : Journey
{
    [Fact]
    public void Costume_and_club_are_changed_and_seen()
    {
        Play(async () =>
        {
            await JoinIn();
            // The button carries the user's name, so its label is only known at run time.
            await Press(WorldManager.Instance!.UserInfomation.Game.Name);
            await See("Costume");
            await Press("Costume");
            await See("Hair");
            await Press("Hair");
            await Visitor.Rests(1.5);
            // Touched by position and not by text, at (502, 232). If the locker's layout changes,
            // this point has to change with it.
            await Visitor.Touches(new(502, 960 - 728));
            await Visitor.Rests(2);
            Keep("Tried on");
            await Press("Take it");
            await See("Shirt");
            await Press("Shirt");
            await Visitor.Rests(1.5);
            await Visitor.Touches(new(502, 960 - 748));
            await Visitor.Rests(1);
            await Press("Take it");
            await See("OK");
            await Press("OK");
            await See("Wear this from now on?");
            await Press("Yes");
            await See("Looking sharp.");
            await Press("Close");
            await See("Team");
            await Visitor.Rests(2);
            Keep("Own page");

            await Press("Costume");
            await See("Hair");
            await Visitor.Rests(1);
            await Press("Pose");
            await Press("Arms folded");
            await Visitor.Rests(1.5);
            Keep("Pose");
            await Press("Take it");
            await See("OK");
            // Three drags of 420 each, 1260 in all, and each starts from the same point.
            for (var i = 0; i < 3; i++) await Visitor.Drags(new(480, 180), new(-420, 0));
            await Visitor.Rests(1);
            Keep("More of the locker");
            await Press("OK");
            await See("Team");
            await Visitor.Rests(2);
            Keep("Own page with a pose");

            await Press("Team");
            await Press("Special");
            await Press("Travelling clubs");
            await See("Whose scarf do you wear?");
            await PressIcon("close");
            await Visitor.Rests(1);
            await PressIcon("close");
            // The same icon closes each of these pages, so the scene has to be gone before the
            // icon is pressed again.
            Assert.True(await Visitor.Waits(() => !Scenes.IsLoaded(SceneNames.SupporterTeamChange)), "The choice of a club did not close.");
            await Visitor.Rests(1);
            await PressIcon("close");
            Assert.True(await Visitor.Waits(() => !Scenes.IsLoaded(SceneNames.MyPage)), "One's own page did not close.");
            await Visitor.Rests(2);
            Keep("Map");
        });
        Assert.Empty(TakeErrors());
    }
}
