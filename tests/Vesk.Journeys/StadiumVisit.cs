/*
 * Drives the game through a stadium with simulated touches. One journey turns the menu's pages,
 * backs out of a duel, sits one out and is then refused at a gate too far away; the other opens a
 * ranked player's page and closes scene after scene. Each journey hands one script to Play, and
 * each step relies on the screen the step before it left behind. When the script is over,
 * TakeErrors must have nothing to return.
 */
using Kiln;
using Vesk.Duel;
using Vesk.Stadium;

namespace Vesk.Journeys;

/// <summary>From the street through a gate, to the footballers of the day and back.</summary>
public sealed class StadiumVisit : Journey
{
    /// <summary>
    /// Looked up afresh at each use, because the menu's scene goes away while a duel is played, so
    /// a reference held from before would belong to the old menu.
    /// </summary>
    static StadiumMenuController Visit => Scenes.First<StadiumMenuController>()!;

    [Fact]
    public void A_stadium_is_entered_a_duel_played_there_and_the_map_found_again()
    {
        Play(async () =>
        {
            await JoinIn();
            var place = await Arrive(() => Keep("Gate"));
            await Visitor.Rests(1);
            Keep("Stadium");

            await Press("Training");
            await Visitor.Rests(6);
            Keep("Training");
            await Press("Clubhouse");
            await Visitor.Rests(6);
            Keep("Clubhouse");
            // A short swipe that begins and ends on somebody's plate turns the page, and presses nothing.
            await Visitor.Flicks(Visit.Pages[(int)PageNum.ClubHouse].People!.Plates[1].Rect.ScreenCenter(), new(-60, 0));
            await Visitor.Rests(1);
            // The swipe must have turned the page from ClubHouse to Stadium, while the stadium
            // menu is still the last scene opened. If the plate had taken the swipe for a press, a
            // person's page would lie on top.
            Assert.Equal((PageNum.Stadium, SceneNames.StadiumMenu), (Visit.PageNum, Scenes.Open[^1].Name));

            await Press("Start duel");
            await Prepared();
            await PressIcon("close");
            // The menu must finish its own way back first, or the next press would meet a menu
            // that is still busy.
            Assert.True(await Visitor.Waits(() => !Visit.Errand.IsBusy), "The way back from a duel that wasn't played has no end.");
            await IsFree();
            Assert.True(Visit.Figures.IsShown, "Nobody stands there any more.");
            Keep("Back");

            await Press("Start duel");
            await Prepared();
            await Press("Choose items");
            await Visitor.Rests(1);
            // The menu and the preparation both have a "Start duel". This press is the one that
            // leaves for the duel, which shows in the menu's scene being gone.
            await Press("Start duel");
            Assert.True(await Visitor.Waits(() => Scenes.First<StadiumMenuController>() == null), "No duel begins.");
            await SitOut("Duel");
            Assert.True(await Visitor.Waits(() => Visit.Selected != null), "Nobody is there after the duel.");
            await Visitor.Rests(1);
            Keep("After the duel");

            await PressIcon("close");
            await See("Menu");
            await ReadNotices();

            // 0.02 degrees of latitude are a good 2 km. The wait asks for only half of that, so
            // rounding or smoothing of the position does no harm, but the game must know the new
            // place before the stadium is requested.
            DeviceLocation.Walker.MoveTo(place.Latitude + 0.02, place.Longitude);
            Assert.True(await Visitor.Waits(() => WorldManager.Instance!.CurrentUserLocation.Latitude > place.Latitude + 0.01));
            WorldManager.Instance!.RequestLoadScene(SceneNames.StadiumMenu);
            await See("The gate is too far away from here. Walk up to it and try again.");
            await Press("Close");
            await See("Menu");
            await ReadNotices();
        });
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void Who_stands_in_the_ranking_is_looked_at_and_left_again()
    {
        Play(async () =>
        {
            await JoinIn();
            await Arrive();
            await Press("Clubhouse");
            await Visitor.Rests(1);
            await Press("Ranking");
            Assert.True(await Visitor.Waits(() => Scenes.First<ContributionRankingController>() is { Errand.IsBusy: false }), "The ranking doesn't open.");
            await Visitor.Rests(1);
            await Touch(Scenes.First<ContributionRankingController>()!.RankingTop3UserInfo[0].UserImage);
            await See("Nice");
            // Listed from the topmost scene down. Waiting until each is unloaded keeps the next
            // press from hitting the close icon of the one just leaving.
            foreach (var page in new[] { SceneNames.OtherUserPage, SceneNames.ContributionRanking, SceneNames.StadiumMenu })
            {
                await PressIcon("close");
                Assert.True(await Visitor.Waits(() => !Scenes.IsLoaded(page)), $"{page} can't be closed.");
            }
            await See("Menu");
        });
        Assert.Empty(TakeErrors());
    }

    async Task Prepared()
    {
        await See("Choose items");
        // The pattern is false for null as well, so this covers the time before the scene exists,
        // its set-up and its running errand.
        Assert.True(await Visitor.Waits(() => Scenes.First<DuelPreparingController>() is { IsInitialized: true, Errand.IsBusy: false }), "The duel can't be prepared.");
        await Visitor.Rests(0.5);
    }
}
