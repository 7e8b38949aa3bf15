/*
 * Tries out, in two tests, what a user can place or use at the home stadium. Give puts the items
 * into the user's hands through the server, then the pages are worked as a user would. The outcome
 * is read from the stadium's info, the ring of icons and the programme on stage. In the first test
 * the order counts: the booster is placed before the week passes so that the next check-in meets
 * it, and the flags come last because Raise skips a whole day. The second loses a duel at the
 * server and spends a ticket on the rematch.
 */
using System.Runtime.CompilerServices;
using Kiln;
using Vesk.Api;
using Vesk.Contract;
using Vesk.Desktop;
using Vesk.Stadium;
using Vesk.Tests;

namespace Vesk.Journeys;

/// <summary>What the user places at the home stadium, until it expires.</summary>
public sealed class StadiumItems : TimedJourney
{
    /// <summary>
    /// Looked up on each use, because the tests leave the stadium and enter it again. It needs the
    /// stadium's scene to be loaded.
    /// </summary>
    static StadiumMenuController Visit => Scenes.First<StadiumMenuController>()!;
    static StadiumInfomation Here => WorldManager.GetCurrentStadiumInfo();
    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    [Fact]
    public void Supporters_flags_and_boosters_change_who_comes_and_what_it_brings_and_end_in_time()
    {
        Play(async () =>
        {
            await TurnOn(allowsTests: true);
            await JoinIn();
            // More than the two that Invite sends, since the page is expected to offer a further
            // one afterwards.
            await Give(ITEM_TYPE.EliteSupporter, 4);
            await Give(ITEM_TYPE.CountryFlag, 1);
            await Give(ITEM_TYPE.PositionFlag, 1);
            await Give(ITEM_TYPE.CheckinBooster, 1);
            await Arrive();

            await Boost();
            await ComeBackNextWeek();
            await Rename();
            await Invite();
            await Raise();
        });
        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void A_ticket_leads_to_another_duel_against_somebody_who_has_won()
    {
        Play(async () =>
        {
            await TurnOn(allowsTests: true);
            await JoinIn();
            await Give(ITEM_TYPE.RevengeTicket, 1);
            await Arrive();
            await Watch();
            // Watch has just brought this player to the front, and the rest of the test recognises
            // him by his key.
            var winner = Visit.Selected!.PlayerKey;
            // The duel happens at the server alone. A session is opened with the frozen item
            // effects, a match is started, and the session ends without a result being sent. The
            // opponent is then expected to count as the winner.
            var frozen = await Server.FreezeUserItemEffect();
            var game = await Server.GameSessionStart(new() { GameType = GAME_TYPE.Friend, OpponentKey = winner, StadiumKey = Here.StadiumKey, FreezeKey = frozen!.FreezeData!.FreezeKey });
            await Server.GameMatchStart(game!.GameKey, 1);
            await Server.GameSessionEnd(game.GameKey);

            // Whoever comes back from a duel knows how the last ones ended.
            await Until(() => Visit.Selected is { } other && other.PlayerKey != winner);
            await LookAt("Start duel");
            // He was turned away from before the visit to the duel page, so the ring has to be
            // turned until he is in front again.
            await Until(() => Visit.Selected?.PlayerKey == winner);
            await See("Rematch");
            Assert.False(Visit.Figures.IsShown, "He is seen before the user has looked for him.");
            await Record("Look", () => LookAt("Look"));
            await Until(() => Visit.Selected?.PlayerKey == winner);
            await Press("Rematch");
            await See("Use");
            await Press("Back");
            // Stepping back must leave the ticket unspent. The user was given one, and it is
            // needed for "Use" further down.
            Assert.True(await Visitor.Waits(() => Visit.Selected?.PlayerKey == winner), "Somebody else stands where the user kept his ticket.");
            await Press("Rematch");
            await See("Use");
            await Record("Again", async () =>
            {
                await Press("Use");
                await Film("Again", 12);
                await See("Choose items");
            });
            await PressIcon("close");
            Assert.True(await Visitor.Waits(() => Visit.Selected?.PlayerKey == winner), "Somebody else stands there.");
        });
        Assert.Empty(TakeErrors());
    }

    /// <summary>Turns the ring until somebody stands in front.</summary>
    async Task Until(Func<bool> isThere)
    {
        // Looks before it turns, so somebody already in front costs no turn. After the twelfth
        // turn the loop ends without looking, and the assertion does that last check.
        for (var turns = 0; turns < 12 && !isThere(); turns++)
        {
            Visit.IconFrames.ArrowMoveLeft();
            await Visitor.Rests(1);
        }
        Assert.True(isThere(), "He isn't in the ring.");
    }

    /// <summary>To the page before a duel, and back.</summary>
    async Task LookAt(string button)
    {
        await Press(button);
        await Visitor.Rests(4);
        await PressIcon("close");
        // The errand of returning must be over before the caller presses anything else.
        Assert.True(await Visitor.Waits(() => !Visit.Errand.IsBusy), "The way back has no end.");
    }

    /// <summary>Two supporters, then nobody comes for whom nobody has sung.</summary>
    async Task Invite()
    {
        // More than 120 seconds must be left in the cycle, so that the choosing and the film fit
        // in before its turn.
        await Wait(() => Visit.Elites.State == EliteItemState.UseEnable && Here.GetEliteItemCycleSecond() > 120);
        await PressIcon("scarf");
        // The button's text carries the number: the page opens with 1, and "plus" makes it 2.
        await See(GameText.GetText("Label_Elite_Use", 1));
        await PressIcon("plus");
        await See(GameText.GetText("Label_Elite_Use", 2));
        await Press(GameText.GetText("Label_Elite_Use", 2));
        await Film("Supporters", 7);
        await See("Close");
        await Press("Close");
        await See(GameText.GetText("Label_Elite_Use", 1));
        await Press("Back");
        // Now the same cycle is nearly over and the ring rests, so the icon whose place is sung
        // for must be the one in front.
        await Wait(() => Here.GetEliteItemCycleSecond() < 30 && Visit.IconFrames.IconsState == IconsState.Stanby);
        await Visitor.Rests(2);
        Assert.Equal(Visit.IconFrames.EliteItemTarget, Visit.IconFrames.ActiveIconInfos[0]);
        Keep("Whose place they sing for");
        // Others may sing with them.
        var (singing, rate) = (Visit.Elites.Count, Visit.Elites.Rate);
        // Read before the cycle turns, because the numbers fall afterwards. At least the user's
        // own two must be counted.
        Assert.True(singing >= 2 && rate >= 200, "Nobody has heard them.");
        // Count and rate together tie the guest on stage to these supporters.
        await Wait(() => Visit.Programme.OnStage.Any(slot => slot.Player.EliteSupporterCount == singing && slot.Player.DisplayRate == rate));
        await Visitor.Rests(2);
        Keep("Called by supporters");
        // Fewer, not zero: others may have begun to sing for the next guest.
        Assert.True(Here.StadiumItemInfo!.EliteFlagCount < singing, "They still sing.");
    }

    /// <summary>A country's flag and a position's, each with its guest. They fly in the stadium, wherever the user was.</summary>
    async Task Raise()
    {
        await Press("Clubhouse");
        await PressIcon("flag");
        // Both flags take the same way. Each round ends at "Stadium flags", where the next one
        // begins.
        foreach (var (pole, type) in ((string, ITEM_TYPE)[])[("Country", ITEM_TYPE.CountryFlag), ("Position", ITEM_TYPE.PositionFlag)])
        {
            await See("Stadium flags");
            await Press(pole);
            await See("Which flag goes up? Its players will follow.");
            await Press(NameOf(type));
            await See("Use");
            await Press("Use");
            await Film(type.ToString(), 7);
            await See("Close");
            await Press("Close");
        }
        await See("Stadium flags");
        await PressIcon("close");
        // One guest for each flag. They are looked for on stage first and among the icons after
        // that.
        Assert.True(await Visitor.Waits(() => Visit.Programme.OnStage.Count(slot => slot.IsFlagGuest) == 2), "Nobody follows the flags.");
        Assert.True(await Visitor.Waits(() => Visit.IconFrames.ActiveIconInfos.Count(icon => icon.PlayerSlot.IsFlagGuest) == 2), "They have no icons.");
        await Visitor.Rests(2);
        Keep("Guests of the flags");
        Clock.Skip(TimeSpan.FromHours(24));
        Assert.True(await Visitor.Waits(() => !Here.GetActiveFlagEnable(FlagType.Country)), "The flag still flies.");
        // TrueForAll is also true for an empty list, so the ring must hold somebody for this to
        // mean anything.
        Assert.True(await Visitor.Waits(() => Visit.IconFrames.ActiveIconInfos.Count > 0 && Visit.IconFrames.ActiveIconInfos.TrueForAll(icon => !icon.PlayerSlot.IsFlagGuest)), "Its guest is still there.");
        Keep("After the flag");
    }

    /// <summary>Placed at home, it makes the next check-in worth more. One of the same rank can't take its place.</summary>
    async Task Boost()
    {
        await PressIcon("boost");
        await See("No booster is running");
        // Touched by its place, because the cards are told apart by their order.
        await Visitor.Touches(Cards[0].SelectButton.Rect.ScreenCenter());
        await See("Back");
        await Press("Use");
        await Film("Booster", 6);
        await See("Close");
        await Press("Close");
        await See("A higher rank takes over from the one running.");
        // The first card is the rank now running and is blocked, while the second can still be
        // chosen.
        Assert.Equal([false, true], Cards.Take(2).Select(card => card.SelectButton.Interactable));
        await PressIcon("close");
        await Visitor.Waits(() => !Visit.Errand.IsBusy);
        // The first "close" left the booster page, this one leaves the stadium. ComeBackNextWeek
        // enters it again from the map.
        await PressIcon("close");
        await See("Menu");
        await ReadNotices();
    }

    /// <summary>The booster still runs, and the user has collected points at home.</summary>
    async Task ComeBackNextWeek()
    {
        Clock.Skip(TimeSpan.FromDays(7));
        await Gate.Enter(Visitor);
        await See("Check-in bonus");
        await Press("Close");
        await See("Last week’s table");
        await Press("Close");
        await Visitor.Rests(1);
        Keep("Prizes");
        // A further window may or may not follow the table, so it is closed only if it is there.
        if (Visitor.CanPress("Close")) await Press("Close");
        Assert.True(await Visitor.Waits(() => Visit is { Figures.IsShown: true, Errand.IsBusy: false }), "Nobody stands there.");
    }

    /// <summary>Light runs over the plate when the stadium is called by another name.</summary>
    async Task Rename()
    {
        // The right to rename and the new name are both given at the server, past the pages. After
        // Ask, the name has to arrive in the stadium's info.
        await Server.TestAddRightToChangeStadiumName(Server.GetUserKey(), Here.StadiumKey);
        await Server.ChangeStadiumNameByReward(Here.StadiumKey, "Lantern Park");
        Visit.Programme.Ask();
        Assert.True(await Visitor.Waits(() => Here.Name == "Lantern Park"), "It keeps its old name.");
        await Film("Name", 4);
    }

    /// <summary>Users at a high level meet great players.</summary>
    async Task Watch()
    {
        await Server.TestSetUserLevel(Server.GetUserKey(), 40);
        // The entry is a passing state, so it is waited for with the clock sped up and then filmed
        // at normal speed: 30 pictures, 0.35 seconds apart, cover about 10 seconds.
        await Wait(() => Visit.IconFrames.IconsState == IconsState.ClassAEntryStart);
        await Record("Somebody great", () => Film("Somebody great", 30));
        // Class A or above will do. With nobody selected the pattern doesn't match.
        Assert.True(await Visitor.Waits(() => Visit.Selected is { PlayerClass: >= ABILITY_ID.A }), "He doesn't stand there.");
        await Visitor.Rests(1);
        Keep("He stands there");
    }

    /// <summary>
    /// A snapshot of the cards as they are now. A caller who wants their state after a change has
    /// to ask again.
    /// </summary>
    static ItemCheckinBoosterWindow[] Cards => [.. Scenes.All<ItemCheckinBoosterWindow>()];

    /// <summary>Pictures of something that goes on.</summary>
    async Task Film(string name, int count)
    {
        for (var i = 0; i < count; i++)
        {
            await Visitor.Rests(0.35);
            Keep($"{name} {i}");
        }
    }

    async Task Wait(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        // At 20 times the speed, 120 seconds of a cycle pass in 6. The clock is back at 1 before
        // the next press, so the steps that follow run at normal pace.
        Clock.Speed = 20;
        Assert.True(await Visitor.Waits(condition), Expectation.InVain(condition, what));
        Clock.Speed = 1;
        await IsFree();
    }

    /// <summary>
    /// The name in the player's language, as the button shows it. Give picks the item by the same
    /// rule, so the name belongs to what was given.
    /// </summary>
    static string NameOf(ITEM_TYPE type) => MasterDataManager.Instance!.ItemMasterList.First(item => item.ItemType == type).Names.ToLString();

    static async Task Give(ITEM_TYPE type, int count)
    {
        var item = MasterDataManager.Instance!.ItemMasterList.First(item => item.ItemType == type).ItemId;
        await Server.TestSetUserItem(Server.GetUserKey(), item, count);
    }
}
