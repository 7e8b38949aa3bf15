using Kiln;
using Vesk.Api;
using Vesk.App;
using Vesk.Contract;
using Vesk.Tests.Api;

namespace Vesk.Tests;

/// <summary>From the title to the map, with a real server.</summary>
public sealed class StartGameTests : GameTest
{
    readonly GameServer server = new();
    readonly TestPointer finger;

    public StartGameTests()
    {
        finger = new(() => Step());
        (Config.RestOrigin, Config.RestSecret) = (server.Host.Address, GameServer.Secret);
        foreach (var name in new[] { "SnsLink", "Map" })
            if (!Scenes.Knows(name)) Scenes.Learn(new Bare(name));
        Boot();
    }

    static ZRConnectionManager Connection => ZRConnectionManager.Instance!;

    static bool IsShown(string id) => Find(id) != null;

    static Label? Find(string id) => Scenes.All<Label>().FirstOrDefault(label => label.Text == GameText.GetText(id));

    void Press(string id) => Press(Find(id)!);

    void Press(Component control)
    {
        finger.Click(control);
        Step(60);
    }

    void AcceptTerms()
    {
        Press("Label_Title_Touch");
        Press("Label_Terms_Accept");
        Press("OK");
    }

    void SignIn()
    {
        StepUntil(() => Connection.IsSNSAuthWaiting && Scenes.IsLoaded("SnsLink"));
        Connection.DummySnsAuth(Connection.LoginUrlInfoList[0].Url!).Forget();
    }

    void AwaitMap()
    {
        StepUntil(() => Scenes.IsLoaded("Map"));
        Step(60);
        Assert.False(Scenes.IsLoaded("Title"));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_new_user_accepts_the_terms_signs_in_and_comes_to_the_map_and_later_only_taps()
    {
        AcceptTerms();
        SignIn();
        AwaitMap();
        var user = WorldManager.Instance!.UserDetail!;
        Assert.Equal((UserConfig.UserKey, user.Name), (user.Key, WorldManager.Instance.UserInfomation.Game.Name));
        Assert.True(MasterDataManager.IsInitMaster && SystemSetting.HasFinishedTutorial);
        Assert.NotNull(WorldManager.Instance.TutorialMissionProgress);
        Assert.Equal(3, Await(Connection.GetGameDeckList(DECK_TYPE.Challenger))!.DeckList![0].Players!.Length);

        Boot();
        Press("Label_Title_Touch");
        AwaitMap();
        Assert.Equal(user.Key, WorldManager.Instance!.UserDetail!.Key);
    }

    [Fact]
    public void Who_does_not_accept_the_terms_goes_back_to_the_beginning()
    {
        Press("Label_Title_Touch");
        Press("Label_Terms_Use");
        var page = Scenes.First<CommonWebViewDialog>()!;
        StepUntil(() => !page.View.Waiting.ActiveSelf);
        Step(30);
        Assert.False(page.View.BlankPage.ActiveSelf);
        Press(page.Frame.Close);
        Press("Word_Return");
        AwaitTitle();
        Press("Label_Title_Touch");
        Assert.True(IsShown("Label_Terms_Accept"));
        Assert.Equal(0, Locks);
    }

    [Fact]
    public void A_device_that_forgets_everything_begins_with_a_new_user()
    {
        AcceptTerms();
        SignIn();
        AwaitMap();
        var user = UserConfig.UserKey;
        Boot();

        var wipe = Scenes.First<TitleController>()!.LocalDataInitButton;
        Press(wipe);
        finger.Press(new System.Numerics.Vector2(30, 30));
        finger.Release();
        Step(60);
        Assert.Equal((false, user), (IsShown("Word_LocalDataInit"), UserConfig.UserKey));
        Press(wipe);
        Press(Scenes.All<ButtonFace>().Single(face => face.Label.Text == SystemText.GetText("Yes")));
        Assert.Equal(default, UserConfig.UserKey);

        AcceptTerms();
        SignIn();
        AwaitMap();
        Assert.NotEqual(user, UserConfig.UserKey);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_old_version_is_told_so_unless_there_is_a_maintenance(bool isMaintenance)
    {
        server.Host.RequiredVersion = "99.0";
        if (isMaintenance) server.Host.BeginMaintenance(new() { EN = "New grass." }, TimeSpan.FromHours(1));
        AcceptTerms();
        StepUntil(() => IsShown("Label_Update_Text") || Scenes.IsLoaded("CommonDialog"));
        Assert.Equal(isMaintenance, Scenes.IsLoaded("CommonDialog"));
        Assert.False(MasterDataManager.IsInitMaster);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_reboot_on_the_way_leaves_nothing_of_it()
    {
        AcceptTerms();
        for (var frames = 0; frames < 12; frames += 3)
        {
            Step(frames);
            Boot();
            Assert.Equal(0, Locks);
            Press("Label_Title_Touch");
        }
        SignIn();
        AwaitMap();
        Assert.Single(Scenes.Open, scene => scene.Name == "StartGame");
    }

    T Await<T>(Task<T> task)
    {
        StepUntil(() => task.IsCompleted);
        return task.GetAwaiter().GetResult();
    }

    public override void Dispose()
    {
        base.Dispose();
        server.Dispose();
    }

    sealed class Bare(string name) : SceneRecipe
    {
        public override string Name => name;

        public override void Build(Scene scene)
        {
        }
    }
}
