/*
 * Plays one long first evening through the stadium, the menu's rooms, the chat, a street battle
 * and the training, and then signs in again a day later. The steps depend on their order: the duel
 * that is won fills the field won, which GrowTeammate and ChangeTeam need to find the new teammate
 * and the second day looks for in the server's friend list. Methods that leave the map come back
 * to it, so that the next one can start there. Time passes by Clock.Skip instead of by waiting.
 */
using System.Numerics;
using Kiln;
using Vesk.Api;
using Vesk.Contract;
using Vesk.Content;
using Vesk.Desktop;
using Vesk.Economy;
using Vesk.Map;
using Vesk.Social;
using Vesk.Stadium;
using Vesk.Team;
using Vesk.Tests.Duel;

namespace Vesk.Journeys;

/// <summary>Somebody new starts the game after dinner, plays until midnight and comes back the next day.</summary>
public sealed class FirstEvening : TimedJourney
{
    /// <summary>
    /// The guide is part of this journey, so MeetGuide and FollowGuide have to find it.
    /// </summary>
    protected override bool SkipsTutorial => false;

    protected override bool UsesFinger => true;

    /// <summary>Who has been won first.</summary>
    string won = "";

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    [Fact]
    public void All_rooms_are_seen_and_the_next_day_goes_on_with_them()
    {
        Play(async () =>
        {
            // The evening calls two Test methods of the server, for a present and for the
            // stadium's level. The next day does without them and is turned on without this.
            await TurnOn(allowsTests: true);
            await MeetGuide();
            // Follows the guide for as long as it takes to reach the map, without a fixed number
            // of steps.
            await FollowGuide(() => IsOnMap);
            await ReadNotices();
            Keep("Map");
            // The map may be open while an earlier scene still lies beneath it, so the title and
            // the tutorial are looked for by name.
            Assert.DoesNotContain(Scenes.Open, scene => scene.Name is SceneNames.Title or SceneNames.Tutorial);

            await EnterStadium();
            await Press("Start duel");
            await PlayDuel("Lost duel", Temper.Hasty, GAME_RESULT_STATUS.Lose);
            // After the lost duel the ring is turned to somebody who is still open to one, and
            // then further if that is already a teammate.
            await ComeBackToStadium();
            await MeetStranger();
            await Press("Start duel");
            await PlayDuel("Won duel", Temper.Calm, GAME_RESULT_STATUS.Win);
            // Read straight after the duel that was won, because the street battle and the
            // training come later and are duels as well.
            won = WorldManager.DuelInformation.EnemyTeamData.Members[0].Name;
            await ComeBackToStadium();
            await LeaveStadium();

            await GrowTeammate();
            await ChangeTeam();
            await GoShopping();
            await Talk();
            await OpenPresents();
            await LookAtMissions();
            await FightInTheStreet();
            await TrainSkill();

            await Press("Menu");
            await Press("Options");
            await SignOut();
            await See("Tap to kick off");
        });
        // The first run is over and signed out by now, so the second starts afresh, a day later.
        Clock.Skip(TimeSpan.FromDays(1));
        Play(async () =>
        {
            await TurnOn();
            await Press("Tap to kick off");
            await SignIn("Go on as Lena");
            Keep("The next day");
            // Asks the server and not the screen, which proves that the new teammate was really
            // stored and not just shown.
            Assert.Contains((await Server.GetFriendList())!.FriendList!, friend => Footballer.Of(friend).Name == won);
        });
        Assert.Empty(TakeErrors());
    }

    async Task EnterStadium()
    {
        await Gate.Enter(Visitor, () => Keep("Gate"));
        await See("Check-in bonus");
        await Press("Close");
        await ComeBackToStadium();
    }

    async Task ComeBackToStadium()
    {
        // The stadium must be idle before its panel is read or turned. Afterwards the figures have
        // to be there too, as turning the ring makes the stadium busy again.
        Assert.True(await Visitor.Waits(() => Scenes.First<StadiumMenuController>() is { Errand.IsBusy: false }), "The stadium stays busy.");
        await Visitor.Rests(1);
        // The stadium opens at the player met last, who may not be open to another duel.
        await TurnRing(panel => !panel.AlreadyMark.Actor.ActiveSelf);
        Assert.True(await Visitor.Waits(() => Scenes.First<StadiumMenuController>() is { Figures.IsShown: true, Errand.IsBusy: false }), "Nobody stands there.");
        await Visitor.Rests(1);
        Keep("Stadium");
    }

    /// <summary>Brings somebody to the front who isn't a teammate yet. Others may already be in the street team.</summary>
    async Task MeetStranger()
    {
        // The names come fresh from the server, in the form that Footballer.Of gives them, and are
        // compared with the name written on the panel.
        var teammates = (await Server.GetFriendList())!.FriendList!.Select(friend => Footballer.Of(friend).Name).ToHashSet();
        // Without its plate a panel shows nobody, and an old name in the text mustn't count.
        await TurnRing(panel => panel.Plate.ActiveSelf && !teammates.Contains(panel.PlayerName.Text));
    }

    /// <summary>Turns the ring of players until the one in front is suitable.</summary>
    async Task TurnRing(Func<PlayerPanel, bool> isSuitable)
    {
        var panel = Scenes.First<StadiumMenuController>()!.Panel;
        // The panel is looked at before the first turn, so nothing is pressed if somebody suitable
        // already stands in front. After 20 turns without success the test fails instead of
        // circling for ever.
        for (var turns = 0; !isSuitable(panel); turns++)
        {
            Assert.True(turns < 20, "Nobody suitable stands there.");
            await PressIcon(Icons.Next);
            await Visitor.Rests(1);
        }
    }

    async Task LeaveStadium()
    {
        // Notices may wait on the map and would lie over its buttons, so they are read before the
        // next step.
        await PressIcon("close");
        await See("Menu");
        await ReadNotices();
    }

    /// <summary>To whoever has been won.</summary>
    async Task GrowTeammate()
    {
        await Press("Menu");
        await Press("Teammates");
        await Press(won);
        await Visitor.Rests(1);
        Keep("His cards");
        await Press("Look");
        await See("Friendship");
        await Press("Level up");
        await See("Give hearts");
        await Press("Give hearts");
        await Visitor.Rests(1);
        Keep("Hearts");
        await Visitor.Touches(Screen.Size / 2);
        await Visitor.Rests(0.6);
        Keep("Hearts");
        await PressIcon("close");
        // Closing the hearts can leave the page at work for a moment; CloseAll has to wait until
        // that is done.
        Assert.True(await Visitor.Waits(() => !Scenes.First<FriendDetailController>()!.Errand.IsBusy), "The page is still busy.");
        await CloseAll();
    }

    async Task ChangeTeam()
    {
        await Press("Menu");
        await Press("Teams");
        await See("Street team");
        await Press("Street team");
        await See("Save team");
        // Puts the teammate from the won duel into the street team, so this can't come before that
        // duel.
        await TakeIntoTeam(won);
        await CloseAll();
    }

    async Task GoShopping()
    {
        await Press("Menu");
        await Press("Shop");
        await See("Sets");
        await Press("Items");
        await Visitor.Rests(1);
        Keep("Items");
        // The cheapest offer for free coins, which a new player can most likely afford. It is
        // found by its data, and its name and price then serve as the texts to press.
        var offer = Scenes.All<ItemShop>().Select(cell => cell.Offer).Where(offer => offer.FreeCoinPrice > 0).MinBy(offer => offer.FreeCoinPrice)!;
        await Press(offer.Names!.ToLString());
        await Press(offer.FreeCoinPrice.Show());
        await See("Buy");
        await Press("Buy");
        await See("Close");
        await Press("Close");
        await CloseAll();
    }

    async Task Talk()
    {
        var chat = Scenes.First<ChatController>()!;
        await Touch(chat.Bar.OpenButton);
        Assert.True(await Visitor.Waits(() => chat.Form.Window.IsOpen()), "The chat stays closed.");
        await Press("Home");
        await Visitor.Rests(1);
        Keep("Chat");
        // One constant is both typed and looked for, so the two can't drift apart.
        const string hello = "First evening here. Hello!";
        chat.Form.MessageInput.Text = hello;
        await Touch(chat.Form.SendMessageButton);
        // The text has to turn up as a bubble in the list; an emptied input field alone wouldn't
        // prove that it was sent.
        Assert.True(await Visitor.Waits(() => chat.Form.List.Actor.AllInChildren<Bubble>().Any(bubble => bubble.Text == hello)), "What was written isn't there.");
        await Visitor.Rests();
        Keep("Chat");
        await PressIcon("down");
        await Visitor.Rests(1);
        Keep("Chat");
    }

    async Task OpenPresents()
    {
        // Most presents come with an event or after weeks.
        var present = new PresentItemBase { Type = PRESENT_TYPE.FreeCoin, Number = 500 };
        // The present can be collected from now on for 30 days. It has to be with the server
        // before the page is opened, which otherwise has nothing to receive.
        await Server.TestAddPresentBox(Server.GetUserKey(), present, Time.UtcNow, Time.UtcNow.AddDays(30));
        await Press("Presents");
        await See("Receive all");
        await Press("Receive all");
        await See("Close");
        await Press("Close");
        await Visitor.Rests(1);
        Keep("Presents");
        await CloseAll();
    }

    async Task LookAtMissions()
    {
        await Press("Missions");
        await See("First steps");
        await Press("Receive all");
        await See("Close");
        await Press("Close");
        await Visitor.Rests();
        Keep("Missions");
        await Press("Positions");
        await Visitor.Rests();
        Keep("Positions");
        await CloseAll();

        // They may have earned an award.
        var map = Scenes.First<MapUIController>()!;
        // Awards come one after another and keep the map busy. Each turn waits for either a free
        // map or a button to close, and presses only in the second case; two awards take two
        // turns, none takes no turn at all.
        while (map.Errand.IsBusy)
        {
            Assert.True(await Visitor.Waits(() => !map.Errand.IsBusy || Visitor.CanPress("Close")), "The map stays busy.");
            if (map.Errand.IsBusy) await Press("Close");
        }
    }

    /// <summary>Against whoever waits beside the stadium.</summary>
    async Task FightInTheStreet()
    {
        // They come and go.
        for (var quarters = 0; Scenes.First<MapStreetBattleController>() == null; quarters++)
        {
            // Eight quarters of an hour make two hours of game time; if nobody has come by then,
            // the test fails.
            Assert.True(quarters < 8, "Nobody waits in the street.");
            Clock.Skip(TimeSpan.FromMinutes(15));
            // The game needs some real frames after the skip to notice the new time and bring
            // somebody onto the map.
            await Visitor.Rests(4);
        }
        await Visitor.Rests(2);
        Keep("Somebody waits");
        // The touch aims 4 units above the figure's position, converted to a place on the screen.
        // This is worked out right before the touch, since a moving camera would make an older
        // place wrong.
        var place = ZRMapMain.Instance!.MapOrbit.MainCamera.WorldToScreen(Scenes.First<MapStreetBattleController>()!.Transform.Position + new Vector3(0, 4, 0));
        await Visitor.Touches(new(place.X, place.Y));
        await PlayDuel("Street battle", Temper.Hasty, GAME_RESULT_STATUS.Win);
        await See("Menu");
        await ReadNotices();
    }

    /// <summary>Where everything is taught.</summary>
    async Task TrainSkill()
    {
        // EnterStadium runs for the second time this evening and waits for the bonus again.
        Clock.Skip(TimeSpan.FromHours(2));
        await EnterStadium();
        // Raised on the server while the player is inside, and before the training page is opened.
        await Server.TestSetStadiumLevel(WorldManager.GetCurrentStadiumInfo().StadiumKey, 30);
        await Press("Training");
        await Press("Special skills");
        // The page counts as ready when its errand is done and its tabs exist; before that there
        // may be no cells to choose from.
        Assert.True(await Visitor.Waits(() => Scenes.First<SpecialSkillAcquireController>() is { Errand.IsBusy: false, Tabs: not null }), "There is no list.");
        await Visitor.Rests();
        Keep("Skills");
        // The search covers the loaded scenes, so cells that belong to another one are left out by
        // the scene's name. The skill must still be in learning, as its training is started next.
        var open = Scenes.All<SkillObject>().First(cell => cell.State == SkillState.Learning && cell.Actor.Scene!.Name == SceneNames.SpecialSkillAcquire);
        await Press(open.SkillNameText.Text);
        await See("Start training");
        await Press("Start training");
        // No result is set for the exercise: the calm hand plays it as it comes.
        await FinishDuel("Exercise", Temper.Calm);
        // The same condition as before the exercise, because the way back leads to the same list.
        Assert.True(await Visitor.Waits(() => Scenes.First<SpecialSkillAcquireController>() is { Errand.IsBusy: false, Tabs: not null }), "There is no way back.");
        await Visitor.Rests();
        Keep("Skills");
        await PressIcon("close");
        await ComeBackToStadium();
        await LeaveStadium();
    }
}
