/*
 * Follows a stadium through points, rewards, a rise and a fall in level, the week's prize, a new
 * name and a change of home. The steps hand the screen on to each other: Enter comes in from the
 * map, OpenInformation opens the details page, and LeaveInformation returns to the stadium. Test
 * calls to the server set points and visitor counts, and Clock.Skip brings the moment when they
 * take effect. The skip of a week in Fall also closes the table that the 2000 points have won, so
 * prize and naming come after it.
 */
using Kiln;
using Vesk.Api;
using Vesk.Desktop;
using Vesk.Map;
using Vesk.Stadium;

namespace Vesk.Journeys;

/// <summary>Two weeks in the life of a stadium, with the clock turned forward.</summary>
public sealed class StadiumLife : TimedJourney
{
    static ZRConnectionManager Server => ZRConnectionManager.Instance!;
    static StadiumDetailsController Details => Scenes.First<StadiumDetailsController>()!;
    static StadiumInfomation Stadium => WorldManager.GetCurrentStadiumInfo();

    [Fact]
    public void A_stadium_grows_and_shrinks_and_its_best_fan_names_it()
    {
        Play(async () =>
        {
            await TurnOn(allowsTests: true);
            await JoinIn();
            await Enter();
            await OpenInformation();
            Keep("Information");
            await Press("Models");
            await See(GameText.GetText("StadiumInformation_StadiumModelGrade", 3));
            await Leave();

            await GoTo("Ranking");
            await See("7");
            await Leave();
            await GoTo("History");
            await See("Check-in");
            await Leave();
            await LeaveInformation();

            // A busy week: rewards are told one after another, and the table moves.
            await Server.TestAddStadiumPoint(Server.GetUserKey(), Stadium.StadiumKey, 80);
            await Press("Info");
            // The 80 points reach both marks at once. The smaller reward is told first, and the
            // second shows after the first is closed.
            foreach (var reward in (string[])["30 SP", "80 SP"])
            {
                await See(reward);
                await Press("Close");
                await Visitor.Rests();
            }
            await GoTo("80 SP");
            await Visitor.Rests();
            Keep("Contribution");
            await GoTo("All rewards");
            await See("400 SP");
            await Leave();
            await GoTo("Ranking");
            // The 80 points added above and 10 from before.
            await See("90 SP");
            await Leave();

            // Nobody does more for it this week.
            await Server.TestAddStadiumPoint(Server.GetUserKey(), Stadium.StadiumKey, 2000);
            await Rise();
            await Fall();
            await LeaveInformation();
            await PressIcon("close");
            await See("Menu");
            await ReadNotices();

            // The new week: what the old one brought comes once, and the best fan names the stadium.
            var gold = await Gold();
            // The gold was counted before this visit, because the visit brings the prize.
            await Enter();
            await See("Last week’s table");
            await Press("Close");
            await Visitor.Rests();
            Keep("Prize");
            await Press("Close");
            // With 50 before, 150 now. After the next visit it must still be 150, or the prize was
            // paid twice.
            Assert.Equal(gold + 100, await Gold());
            await Rename();
            await LeaveInformation();
            await PressIcon("close");
            await See("Menu");
            await ReadNotices();
            // Enough for another check-in bonus, which Enter expects, but still in the same week,
            // so no table and no prize may follow.
            Clock.Skip(TimeSpan.FromHours(2));
            await Enter();
            await Visitor.Rests(1);
            Keep("Once only");
            Assert.False(Visitor.CanPress("Close"), "There is more to read.");
            Assert.Equal(gold + 100, await Gold());
            await PressIcon("close");
            await See("Menu");
            await ReadNotices();

            await Move();
        });
        Assert.Empty(TakeErrors());
    }

    /// <summary>
    /// Expects a check-in bonus, so callers let time pass or go to another stadium between two
    /// visits.
    /// </summary>
    async Task Enter()
    {
        await Gate.Enter(Visitor);
        await See("Check-in bonus");
        await Press("Close");
        await Visitor.Rests();
    }

    async Task OpenInformation()
    {
        await Press("Clubhouse");
        await Visitor.Rests(1);
        await Press("Info");
        await See("Attendance");
        await Visitor.Rests(1);
    }

    /// <summary>Somewhere on the page.</summary>
    async Task GoTo(string text)
    {
        // Brings the page to the same position before the press, wherever the step before has left
        // it.
        Details.Page.VerticalPosition = 0;
        await Press(text);
    }

    async Task Leave()
    {
        await PressIcon("close");
        await Visitor.Rests();
    }

    async Task LeaveInformation()
    {
        await Leave();
        // The page being gone isn't enough: the stadium beneath must also have finished its errand
        // before the next press.
        Assert.True(await Visitor.Waits(() => Scenes.First<StadiumDetailsController>() == null && !Scenes.First<StadiumMenuController>()!.Errand.IsBusy), "The page stays.");
    }

    /// <summary>The last check-in that the next level took.</summary>
    async Task Rise()
    {
        Details.Page.VerticalPosition = 1;
        var (level, place) = (Stadium.Level, WorldManager.Instance!.CurrentUserLocation);
        // The visitor has already checked in on arrival, so time passes before the next check-in
        // is sent.
        Clock.Skip(TimeSpan.FromMinutes(70));
        var visits = await Server.GetStadiumCheckinInfo(Stadium.StadiumKey);
        // One short of the next level: if that takes 50, the total is set to 49 and the check-in
        // below makes it 50.
        await Server.TestSetStadiumCheckinTotalCount(Stadium.StadiumKey, visits!.NextLevelCount - 1);
        await Server.TestCheckInStadium(Stadium.StadiumKey, place.Latitude, place.Longitude);
        // The page is given a little time on the game's clock to learn of the new level.
        Clock.Skip(TimeSpan.FromSeconds(10));
        Assert.True(await Visitor.Waits(() => Stadium.Level == level + 1), "The level doesn't rise.");
        await Visitor.Rests(1);
        Keep("Grown");
    }

    /// <summary>Too few came.</summary>
    async Task Fall()
    {
        var level = Stadium.Level;
        await Server.TestSetStadiumCheckinWeeklyCount(Stadium.StadiumKey, 0);
        Clock.Skip(TimeSpan.FromSeconds(10));
        await Visitor.Rests(1);
        Keep("Few visitors");
        // The week ends with a count of 0. Any lower level will do, as the fall need not be a
        // single step.
        Clock.Skip(TimeSpan.FromDays(7));
        Assert.True(await Visitor.Waits(() => Stadium.Level < level), "The level stays.");
        await Visitor.Rests(2);
        Keep("Fallen");
    }

    /// <summary>To the stadium next door.</summary>
    async Task Move()
    {
        var home = WorldManager.Instance!.UserDetail!.HomeStadium!.StadiumKey;
        // The first stadium on the map that isn't home. The map must be open and show a second
        // one, or First throws.
        var next = ZRMapMain.Instance!.Stadiums.Icons.First(icon => icon.Information.StadiumKey != home);
        DeviceLocation.Walker.MoveTo(next.Place.Latitude, next.Place.Longitude);
        await Visitor.Rests(4);
        await Enter();
        await OpenInformation();
        Details.Page.VerticalPosition = 0;
        await Visitor.Rests();
        Keep("Another stadium");
        await Press("Make it home");
        await See("Back");
        // The first press opens a question, recognised by its "Back", and this one agrees to it.
        await Press("Make it home");
        await See("Close");
        await Press("Close");
        await See("Your home");
    }

    async Task Rename()
    {
        await OpenInformation();
        await Press("Rename");
        await See("Name this stadium");
        // U+E000 lies in Unicode's private use area and has no agreed shape, so the name must be
        // refused. The field stays open for the second try.
        await Write("Tea \uE000 House");
        await See("Some of these characters can’t be printed.");
        await Write("Lamp Post Lane");
        await See("Yes");
        await Press("Yes");
        await See("The sign is up: <b>Lamp Post Lane</b>.");
        await Press("Close");
        await Visitor.Rests();
        Keep("Named");
        Assert.Equal("Lamp Post Lane", Stadium.Name);
    }

    async Task Write(string name)
    {
        // The name's field must be the last text field in the scenes.
        Scenes.All<TextField>().Last().Text = name;
        await Press("OK");
    }

    /// <summary>
    /// Asked of the server each time, so it shows what has really been paid and not what the game
    /// remembers.
    /// </summary>
    static async Task<int> Gold() => (await Server.GetUserDetail())!.UserState!.PaidCoin;
}
