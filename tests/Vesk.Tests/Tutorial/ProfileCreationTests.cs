using Kiln;
using Vesk.Content;
using Vesk.Contract;
using Vesk.Tests.Api;
using Vesk.Tutorial;

namespace Vesk.Tests.Tutorial;

/// <summary>A new player becomes somebody at a real server.</summary>
public sealed class ProfileCreationTests : ConnectedTest
{
    readonly ProfileCreation profile;

    public ProfileCreationTests()
    {
        GameContent.Open();
        TestLanguage.Reset();
        var recipe = typeof(ManagerRecipe).Assembly.GetTypes().Single(type => type.BaseType == typeof(ManagerRecipe<WorldManager>));
        Scenes.Open[0].Add(((ManagerRecipe)Activator.CreateInstance(recipe)!).BuildRegistrar());
        var canvas = Ui.Canvas("Tutorial", CanvasOrder.Menu, fillsScreen: true);
        profile = ProfileCreation.On(canvas);
        Scenes.Open[0].Add(canvas.Actor);
        StepUntil(WorldManager.IsReady);
        Connect();
        Await(Manager.TestUserResetSetup(Manager.GetUserKey()));
    }

    [Fact]
    public void A_name_that_the_server_refuses_keeps_the_player_in_the_step()
    {
        var naming = profile.CreateName();
        var field = Wait(() => Scenes.First<TextField>());
        var button = ButtonOf("Label_Tutorial_NameButton");
        Assert.False(button.Interactable);
        foreach (var (name, reason) in new[]
        {
            ("   ", "UserNameEmpty"), (new string('x', 200), "UserNameTooLong"), ("a\u202Eb", "UserNameHasInvalidChar")
        })
        {
            field.Text = name;
            Press(button);
            Wait(() => Label(GameText.GetText(reason)));
            Assert.False(button.Interactable);
        }
        field.Text = "עדה 🦊";
        Press(button);
        Answer("No");
        Press(button);
        Answer("Yes");
        Assert.Equal("עדה 🦊", Await(naming));
        Assert.Equal(TUTORIAL_STATE.UserName, State());
        Assert.Empty(Errors);
    }

    TUTORIAL_STATE State() => Await(Manager.GetTutorialState())!.Status;

    void Answer(string id) => Press(Wait(() => Scenes.All<Dialog>().Where(dialog => dialog.Panel.IsOpen()).SelectMany(dialog => dialog.Actor.AllInChildren<SimplePressButton>())
        .LastOrDefault(button => button.Get<ButtonFace>()?.Text == SystemText.GetText(id))));

    SimplePressButtonPane ButtonOf(string id) => Wait(() => Scenes.All<SimplePressButtonPane>().LastOrDefault(button => button.Get<ButtonFace>()?.Text == GameText.GetText(id)));

    static Label? Label(string text) => Scenes.All<Label>().FirstOrDefault(label => label.Text == text);

    T Wait<T>(Func<T?> find) where T : class
    {
        // One dialog makes room for the next.
        var frames = 0;
        StepUntil(() => frames++ >= 30 && find() != null && Locks == 0);
        return find()!;
    }

    /// <summary>No faster than a button allows.</summary>
    new void Press(Component button)
    {
        var frames = 0;
        StepUntil(() => frames++ >= 45 && Locks == 0);
        base.Press(button);
    }
}
