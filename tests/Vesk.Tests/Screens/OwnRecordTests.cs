using Kiln;
using Vesk.Api;
using Vesk.Contract;
using Vesk.Economy;
using Vesk.Team;
using Vesk.Tests.Api;
using Vesk.Tests.Duel;

namespace Vesk.Tests.Screens;

/// <summary>The battles and skills of a user, on their screens and at a real server.</summary>
public sealed class OwnRecordTests : GameTest
{
    readonly GameServer server = new();

    public OwnRecordTests()
    {
        (Config.RestOrigin, Config.RestSecret) = (server.Host.Address, GameServer.Secret);
        foreach (var name in new[] { "Experiment", "SnsLink", "Map" }) Scenes.Learn(new Bare(name));
        Scenes.LoadAlone("Experiment");
        Step();
        SystemBuilder.GameInitialize();
        StepUntil(() => ZRConnectionManager.Instance is { IsSNSAuthWaiting: true } && Scenes.IsLoaded("SnsLink"));
        Server.DummySnsAuth(Server.LoginUrlInfoList[0].Url!).Forget();
        StepUntil(() => SystemBuilder.IsInitialized.CurrentValue);
        VuiUIManager.Instance!.OpenFlickeringPrevention(0, false);
        Step(30);
    }

    static ZRConnectionManager Server => ZRConnectionManager.Instance!;

    [Fact]
    public void A_battle_stands_in_the_log_and_leads_to_the_opponents_stadium()
    {
        Assert.True(Await(TeamDuels.Prepare(DuelMode.Challenge)));
        // Who gives up has lost.
        var game = WorldManager.DuelInformation.GameKey;
        Assert.True(Await(Server.GameMatchStart(game, 1))!.Ok);
        Assert.True(Await(Server.GameSessionEnd(game))!.Ok);
        var log = Open<BattleLogController>(SceneNames.BattleLogs).Log;
        Assert.Equal(("1", "0", "1", "0.0%"), (log.Counts.GameCountNum.Text, log.Counts.WinCountNum.Text, log.Counts.LoseCountNum.Text, log.Counts.RatioTextNum.Text));
        var sheet = Assert.Single(log.List.ItemList).Get<BattleRecordSheet>()!;
        Assert.Equal(GameText.GetText("Achievement_Defeat"), sheet.JudgeText.Text);

        Press(sheet.StadiumDetailsButton);
        StepUntil(() => Front() != null);
        Assert.Equal(sheet.StadiumName.Text, Front()!.Title.Text);
        Press(Front()!.CloseButton!);
        StepUntil(() => Front() == null);

        // Nobody has challenged him.
        Press(log.Tabs.Tabs[2]);
        Assert.Equal((0, true, "0"), (log.List.ItemList.Count(), log.NoRecord.Actor.ActiveSelf, log.Counts.GameCountNum.Text));
        Press(Scenes.First<BattleLogController>()!.Menu.Frame.Close);
        StepUntil(() => !Scenes.IsLoaded(SceneNames.BattleLogs));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_skill_is_played_with_as_soon_as_the_server_agrees()
    {
        var skills = MasterDataManager.Instance!.SpecialSkillMasterList.Select(skill => skill.SkillBaseId).Distinct().Take(2).ToArray();
        foreach (var skill in skills) Await(Server.TestSetUserSpecialSkill(Server.GetUserKey(), skill, POWER_TYPE.Blue));
        TabController.TabDefaultValue(1);
        var screen = Open<SpecialSkillSettingController>(SceneNames.SpecialSkillSetting);
        Assert.Equal(1, screen.Tabs.NowNum);
        var column = screen.Columns[1];
        foreach (var cell in column.Actor.AllInChildren<SkillObject>().ToArray())
        {
            StepUntil(() => !screen.Errand.IsBusy);
            Press(cell.SkillButton);
            StepUntil(() => Front() != null);
            Assert.Equal(GameText.GetText(column.Equipped == null ? "Label_Skill_Set" : "Label_Skill_Change"), Front()!.Title.Text);
            Press(Front()!.Buttons.AllInChildren<SimplePressButton>().Last());
            StepUntil(() => column.Equipped?.BaseMaster.Names.ToLString() == cell.SkillNameText.Text && Front() is { Title.Text: "" });
            Press(Front()!.Buttons.AllInChildren<SimplePressButton>().Last());
        }
        var equipped = Await(Server.GetUserDetail())!.DuelParameter!.SpecialSkills!;
        Assert.Equal(column.Equipped!.Id, equipped.Single(skill => skill.Type == POWER_TYPE.Blue).Id);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_teammate_goes_for_coins_and_one_in_a_team_stays()
    {
        foreach (var player in MasterDataManager.Instance!.PlayerMasterList.DistinctBy(player => player.BaseId).Take(2)) Await(Server.TestAddFriendPlayer(Server.GetUserKey(), player.MasterId));
        Assert.True(Await(Server.LockFriend(Cards().First(card => !card.InDeck).FriendKey, true))!.Ok);
        var all = Cards();
        var free = all.Where(card => !card.InDeck && !card.Locked).Select(card => card.FriendKey).Order().ToArray();
        Assert.InRange(free.Length, 1, all.Length - 2);

        var screen = Open<FriendController>(SceneNames.MyFriends);
        Press(screen.Players.Sorting.More!);
        foreach (var cell in screen.Players.List.ItemList.ToArray()) Press(cell.Get<FriendCell>()!.SelectButton);
        Assert.Equal(free, screen.Players.MarkedKeys.Order());
        Press(screen.Players.DeleteRunButton);
        StepUntil(() => Front() != null);
        var question = Front()!;
        Press(question.Buttons.AllInChildren<SimplePressButton>().Last());
        StepUntil(() => Front() is { } thanks && thanks != question);
        Press(Front()!.Buttons.AllInChildren<SimplePressButton>().Last());
        StepUntil(() => !screen.Errand.IsBusy);
        Assert.Equal((all.Length - free.Length, all.Length - free.Length, false), (Cards().Length, screen.Players.List.Max, screen.Players.IsLettingGo));
        Assert.Empty(Errors);

        FriendPlayerDetail[] Cards() => Await(Server.GetFriendList())!.FriendList!;
    }

    public override void Dispose()
    {
        base.Dispose();
        server.Dispose();
    }

    T Open<T>(string scene) where T : BaseSceneController
    {
        KilnSceneManager.Instance.LoadScene(scene);
        StepUntil(() => Scenes.First<T>() is { Errand.IsBusy: false } && Locks == 0);
        Step(60);
        return Scenes.First<T>()!;
    }

    void Press(Component button)
    {
        StepUntil(() => Locks == 0);
        new TestPointer(() => Step()).Click(button);
        Step(30);
    }

    T Await<T>(Task<T> task)
    {
        StepUntil(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    void Await(Task task)
    {
        StepUntil(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    static Dialog? Front() => Scenes.All<Dialog>().LastOrDefault(dialog => dialog.Panel.IsOpen());

    sealed class Bare(string name) : SceneRecipe
    {
        public override string Name => name;

        public override void Build(Scene scene)
        {
        }
    }
}
