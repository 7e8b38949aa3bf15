/*
 * Opens the battle log, the skill setting and the teammate list after preparing the user's data
 * through test calls to the server. Each test then works the screen by pressing its buttons and
 * compares what it shows with the server's answer or with data read beforehand. Dialogs follow one
 * another at the front, so the tests wait for the expected one, or for the screen's errand to end,
 * before they press again.
 */
using System.Globalization;
using Kiln;
using Vesk.Contract;
using Vesk.Economy;
using Vesk.Team;
using Vesk.Tests.Duel;

namespace Vesk.Tests.Screens;

/// <summary>The battles, skills and teammates of a user, on their screens and at a real server.</summary>
public sealed class OwnRecordTests : ScreenTest
{
    public OwnRecordTests() => Begin();

    [Fact]
    public void A_battle_stands_in_the_log_and_leads_to_the_opponents_stadium()
    {
        Assert.True(Await(TeamDuels.Prepare(DuelMode.Challenge)));
        // Who gives up has lost.
        var game = WorldManager.DuelInformation.GameKey;
        // The log shows whole minutes, so the time is taken before the match and again after it: a
        // match begun at 10:59:59 may be listed as 10:59 or 11:00, and both are accepted.
        var begun = Clock.GetLocalNow();
        Assert.True(Await(Connection.GameMatchStart(game, 1))!.Ok);
        Assert.True(Await(Connection.GameSessionEnd(game))!.Ok);
        var log = Open<BattleLogController>(SceneNames.BattleLogs).Log;
        // One game, no win, one loss, and 0 of 1 gives 0.0%.
        Assert.Equal(("1", "0", "1", "0.0%"), (log.Counts.GameCountNum.Text, log.Counts.WinCountNum.Text, log.Counts.LoseCountNum.Text, log.Counts.RatioTextNum.Text));
        var sheet = Assert.Single(log.List.ItemList).Get<BattleRecordSheet>()!;
        Assert.Equal(GameText.GetText("Achievement_Defeat"), sheet.JudgeText.Text);
        Assert.Contains(sheet.Date.Text, new[] { begun, Clock.GetLocalNow() }.Select(time => time.ToString("d MMM yyyy, HH:mm", CultureInfo.InvariantCulture)));

        Press(sheet.StadiumDetailsButton);
        StepUntil(() => Front() != null);
        Assert.Equal(sheet.StadiumName.Text, Front()!.Title.Text);
        Press(Front()!.CloseButton!);
        StepUntil(() => Front() == null);

        // Nobody has challenged the user.
        Press(log.Tabs.Tabs[2]);
        // The counts belong to the chosen tab: the game from before isn't counted here, and the
        // empty list shows its notice instead.
        Assert.Equal((0, true, "0"), (log.List.ItemList.Count(), log.NoRecord.Actor.ActiveSelf, log.Counts.GameCountNum.Text));
        Press(Scenes.First<BattleLogController>()!.Menu.Frame.Close);
        StepUntil(() => !Scenes.IsLoaded(SceneNames.BattleLogs));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_skill_is_played_with_as_soon_as_the_server_agrees()
    {
        // Two different base skills, both given in blue, so that the second has to replace the
        // first in the same column.
        var skills = MasterDataManager.Instance!.SpecialSkillMasterList.Select(skill => skill.SkillBaseId).Distinct().Take(2).ToArray();
        foreach (var skill in skills) Await(Connection.TestSetUserSpecialSkill(Connection.GetUserKey(), skill, POWER_TYPE.Blue));
        // Must be set before the screen opens, as the screen takes its first tab from it.
        TabController.TabDefaultValue(1);
        var screen = Open<SpecialSkillSettingController>(SceneNames.SpecialSkillSetting);
        Assert.Equal(1, screen.Tabs.NowNum);
        var column = screen.Columns[1];
        // The cells are copied to an array first, so the loop doesn't depend on what a press does
        // to the column's children.
        foreach (var cell in column.Actor.AllInChildren<SkillObject>().ToArray())
        {
            StepUntil(() => !screen.Errand.IsBusy);
            Press(cell.SkillButton);
            StepUntil(() => Front() != null);
            // The title depends on whether the column has a skill at that moment: Set for an empty
            // column, Change once one is equipped.
            Assert.Equal(GameText.GetText(column.Equipped == null ? "Label_Skill_Set" : "Label_Skill_Change"), Front()!.Title.Text);
            Press(Front()!.Buttons.AllInChildren<SimplePressButton>().Last());
            // Waits for both the new skill in the column and the dialog that follows. The name
            // alone could match while the question is still in front, and the next press would
            // then hit the wrong button.
            StepUntil(() => column.Equipped?.BaseMaster.Names.ToLString() == cell.SkillNameText.Text && Front() is { Title.Text: "" });
            Press(Front()!.Buttons.AllInChildren<SimplePressButton>().Last());
        }
        // Asks the server afresh, so an equipped skill that only the screen knows of would fail
        // here.
        var equipped = Await(Connection.GetUserDetail())!.DuelParameter!.SpecialSkills!;
        Assert.Equal(column.Equipped!.Id, equipped.Single(skill => skill.Type == POWER_TYPE.Blue).Id);

        var ranks = column.List.Content.Actor.Children.Where(part => part.ActiveSelf).Select(part => part.Name).ToArray();
        Assert.Equal(("Rank D", "Rank SSS", 13), (ranks[0], ranks[^1], ranks.Length));
        StepUntil(() => !screen.Errand.IsBusy);
        Press(screen.Order.Button);
        // Compares the visible parts only; hidden ones would upset both the count of 13 and the
        // reversed order.
        Assert.Equal(ranks.Reverse(), column.List.Content.Actor.Children.Where(part => part.ActiveSelf).Select(part => part.Name));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_teammate_goes_for_coins_and_one_in_a_team_stays()
    {
        foreach (var player in MasterDataManager.Instance!.PlayerMasterList.DistinctBy(player => player.BaseId).Take(2)) Await(Connection.TestAddFriendPlayer(Connection.GetUserKey(), player.MasterId));
        // Locks one card outside the deck, so that the list holds locked, deck and free cards. The
        // list is read after this, or the lock would be missing from it.
        Assert.True(Await(Connection.LockFriend(Cards().First(card => !card.InDeck).FriendKey, true))!.Ok);
        var all = Cards();
        var free = all.Where(card => !card.InDeck && !card.Locked).Select(card => card.FriendKey).Order().ToArray();
        // At least one card must be free to go and at least two must have to stay. With 10 cards,
        // 1 to 8 may be free.
        Assert.InRange(free.Length, 1, all.Length - 2);

        var screen = Open<FriendController>(SceneNames.MyFriends);
        Press(screen.Players.Cards.Sorting.More!);
        // Presses every cell, also those that must stay; the next check shows that only the free
        // ones were marked. Keys are sorted on both sides because the order on the screen may
        // differ.
        foreach (var cell in screen.Players.Cards.List.ItemList.ToArray()) Press(cell.Get<FriendCell>()!.SelectButton);
        Assert.Equal(free, screen.Players.Marked.Select(card => card.FriendKey).Order());
        Press(screen.Players.DeleteRunButton);
        StepUntil(() => Front() != null);
        var question = Front()!;
        Press(question.Buttons.AllInChildren<SimplePressButton>().Last());
        // The dialog after the question has to be another object, otherwise the last press would
        // land on the question a second time.
        StepUntil(() => Front() is { } thanks && thanks != question);
        Press(Front()!.Buttons.AllInChildren<SimplePressButton>().Last());
        StepUntil(() => !screen.Errand.IsBusy);
        Assert.Equal((all.Length - free.Length, all.Length - free.Length, false), (Cards().Length, screen.Players.Cards.List.Max, screen.Players.IsLettingGo));
        Assert.Empty(Errors);

        FriendPlayerDetail[] Cards() => Await(Connection.GetFriendList())!.FriendList!;
    }
}
