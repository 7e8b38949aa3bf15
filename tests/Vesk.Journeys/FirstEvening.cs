using Kiln;
using Vesk.Contract;
using Vesk.Desktop;
using Vesk.Duel;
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
    protected override bool SkipsTutorial => Environment.GetEnvironmentVariable("EV_SKIP") != null;

    /// <summary>Who has been won first.</summary>
    string won = "";

    static StadiumMenuController Visit => Scenes.First<StadiumMenuController>()!;

    [Fact]
    public void All_rooms_are_seen_and_the_next_day_goes_on_with_them()
    {
        Play(async () =>
        {
            await TurnOn();
            if (SkipsTutorial) await JoinIn();
            else
            {
                await MeetGuide();
                await FollowGuide(() => IsOnMap);
                await ReadNotices();
            }
            Keep("Map");

            await EnterStadium();
            await Press("Start duel");
            await PlayDuel("Lost duel", Temper.Hasty, GAME_RESULT_STATUS.Lose);
            await ComeBackToStadium();
            await Press("Start duel");
            await PlayDuel("Won duel", Temper.Calm, GAME_RESULT_STATUS.Win);
            won = WorldManager.DuelInformation.EnemyTeamData.Members[0].Name;
            await ComeBackToStadium();
            await LeaveStadium();

            await GrowTeammate();
            await ChangeTeam();
            await GoShopping();
            await Talk();
            await OpenPresents();
            await LookAtMissions();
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
        Assert.True(await Visitor.Waits(() => Scenes.First<StadiumMenuController>() is { Figures.IsShown: true, Errand.IsBusy: false }), "Nobody stands there.");
        await Visitor.Rests(1);
        Keep("Stadium");
    }

    async Task LeaveStadium()
    {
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
        await Visitor.Touches(Scenes.First<FriendController>()!.Cards.Grid.List.ItemList.First().Rect.ScreenCenter());
        await See("Friendship");
        await Press("Level up");
        await See("Give hearts");
        await Press("Level up");
        await Visitor.Rests(1);
        Keep("Hearts");
        await Visitor.Touches(Screen.Size / 2);
        await Visitor.Rests(0.6);
        Keep("Hearts");
        await PressIcon("close");
        Assert.True(await Visitor.Waits(() => !Scenes.First<FriendDetailController>()!.Errand.IsBusy), "The page is still busy.");
        await CloseAll();
    }

    /// <summary>From whatever lies over it, back to the map.</summary>
    async Task CloseAll()
    {
        while (Scenes.First<MapUIController>() is { IsCovered: true })
        {
            await PressIcon("close");
            await Visitor.Rests(0.8);
            Keep("Closed");
        }
    }

    async Task ChangeTeam()
    {
        await Press("Menu");
        await Press("Teams");
        await See("Street team");
        await Press("Street team");
        await See("Save team");
        await Press(won);
        await See("Choose");
        await Press("Choose");
        await Visitor.Rests(1);
        Keep("Chosen");
        await Press("Save team");
        await See("Team saved. Looks good on paper.");
        await Press("Close");
        await Visitor.Rests();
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
        await Touch(chat.Bar!.OpenButton);
        Assert.True(await Visitor.Waits(() => chat.Form.Window.IsOpen()), "The chat stays closed.");
        await Press("Home");
        await Visitor.Rests(1);
        Keep("Chat");
        chat.Form.MessageInput.Text = "First evening here. Hello!";
        await Touch(chat.Form.SendMessageButton);
        Clock.Skip(TimeSpan.FromMinutes(1));
        await Visitor.Rests(8);
        Keep("Chat");
        await PressIcon("down");
        await Visitor.Rests(1);
        Keep("Chat");
    }

    async Task OpenPresents()
    {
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
        await Visitor.Rests(1);
        Keep("Missions");
        await Press("Receive all");
        await See("Close");
        await Press("Close");
        await Visitor.Rests(1);
        foreach (var page in new[] { "Daily", "Milestones", "Positions" })
        {
            await Press(page);
            await Visitor.Rests(1);
            Keep(page);
        }
        await CloseAll();
        await Visitor.Rests(4);
        Keep("Missions");
    }
}
