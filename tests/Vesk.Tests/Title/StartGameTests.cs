/*
 * Drives the game from the title to the map and checks what a restart keeps and what it drops. The
 * base constructor has booted the game already; the tests go through AcceptTerms, SignIn and
 * AwaitMap in this order and call Boot to restart it. The process lives on through a Boot, so
 * UserConfig keeps its key, while state of the user left in static fields would leak into the next
 * run.
 */
using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using Kiln;
using Vesk.Contract;
using Vesk.Start;

namespace Vesk.Tests;

public sealed class StartGameTests : TitleTest
{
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

        // The key outlives the reboot, so one tap leads to the map, without terms or sign-in.
        Boot();
        Press("Label_Title_Touch");
        AwaitMap();
        Assert.Equal(user.Key, WorldManager.Instance!.UserDetail!.Key);
    }

    [Fact]
    public void Nothing_of_a_user_stays_in_a_plain_static_after_a_reboot()
    {
        // Taken before the sign-in, so that whatever differs after the reboot came from the user's
        // run.
        var before = Statics();
        AcceptTerms();
        SignIn();
        AwaitMap();
        Boot();
        // How far the server's clock is from ours belongs to nobody.
        var left = Statics().Except(before).Where(value => !value.Contains(nameof(Config.DelayTick)));
        Assert.Empty(left);
    }

    /// <summary>
    /// Turns each static field into one line of text, so that two snapshots can be compared with
    /// Except. Constants are left out, and readonly fields count only if their type is an
    /// ICollection, whose content can change; a collection is told by its Count, not by its
    /// elements. Types with open type parameters are skipped because their fields cannot be read,
    /// and compiler-generated types because they hold such things as cached lambdas.
    /// </summary>
    static string[] Statics() =>
    [
        .. from type in typeof(SystemBuilder).Assembly.GetTypes()
           where !type.ContainsGenericParameters && !type.IsDefined(typeof(CompilerGeneratedAttribute), false)
           from field in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
           where !field.IsLiteral && (!field.IsInitOnly || field.FieldType.IsAssignableTo(typeof(ICollection)))
           let value = field.GetValue(null)
           select $"{type}.{field.Name}: {(value is ICollection many ? many.Count : value)}"
    ];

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
        // A press beside the dialog closes the question without an answer, and the key must still
        // be there. Only the Yes further down clears it.
        PressCorner();
        Assert.Equal((false, user), (IsShown("Word_LocalDataInit"), UserConfig.UserKey));
        Press(wipe);
        Press(Scenes.All<ButtonFace>().Single(face => face.Label.Text == SystemText.GetText("Yes")));
        Assert.Equal(default, UserConfig.UserKey);

        AcceptTerms();
        SignIn();
        AwaitMap();
        Assert.NotEqual(user, UserConfig.UserKey);
    }

    [Fact]
    public void The_question_whether_to_forget_everything_does_not_follow_the_player_elsewhere()
    {
        Press(Scenes.First<TitleController>()!.LocalDataInitButton);
        Assert.True(IsShown("Word_LocalDataInit"));
        KilnSceneManager.Instance.LoadScene(SceneNames.Option, isAdditive: false);
        Step(60);
        Assert.False(IsShown("Word_LocalDataInit"));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_old_version_is_told_so_unless_there_is_a_maintenance(bool isMaintenance)
    {
        Server.Host.RequiredVersion = "99.0";
        if (isMaintenance) Server.Host.BeginMaintenance(new() { EN = "New grass." }, TimeSpan.FromHours(1));
        AcceptTerms();
        // Either screen ends the wait, so the wrong one fails at the next line instead of running
        // out of time.
        StepUntil(() => IsShown("Label_Update_Text") || Scenes.IsLoaded("CommonDialog"));
        Assert.Equal(isMaintenance, Scenes.IsLoaded("CommonDialog"));
        Assert.False(MasterDataManager.IsInitMaster);
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_reboot_on_the_way_leaves_nothing_of_it()
    {
        AcceptTerms();
        // Press runs 60 frames of its own after the click, so the reboots come 0, 3, 6 and 9
        // frames beyond that, each at another point of the start.
        for (var frames = 0; frames < 12; frames += 3)
        {
            Step(frames);
            Boot();
            Assert.Equal(0, Locks);
            Press("Label_Title_Touch");
        }
        SignIn();
        AwaitMap();
        // A start that survived its reboot would show here as a second open scene.
        Assert.Equal(1, Scenes.Open.Count(scene => scene.Name == "StartGame"));
    }
}
