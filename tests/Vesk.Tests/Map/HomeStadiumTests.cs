/*
 * Walks the tutorial map from sign-in to a chosen home stadium, or back to the title. OpenMap
 * places the walker, hangs its own answers into TutorialHooks and only then loads the map, so that
 * the first search is already caught. The hooks write what the map reports into isNear and chosen,
 * and the tests step the program until these fields change.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Map;

namespace Vesk.Tests.Map;

/// <summary>A newcomer finds or builds a home stadium on the map, with the real server; the test speaks for the guide.</summary>
public sealed class HomeStadiumTests() : TitleTest(needsTutorial: true)
{
    /// <summary>
    /// Stays pending until a test completes it, which keeps the map waiting after a stadium has
    /// been chosen.
    /// </summary>
    readonly TaskCompletionSource guide = new();
    StadiumInfomation? chosen;
    /// <summary>
    /// Null until the map has searched; then it says whether a stadium was found near the user.
    /// </summary>
    bool? isNear;

    static ZRMapMain Map => ZRMapMain.Instance!;

    [Fact]
    public void Where_there_is_no_stadium_he_builds_one()
    {
        OpenMap(35.6812, 139.7671);
        Assert.False(isNear);
        // Too far away, then back to where the user stands.
        var pointer = Scenes.First<MapTutorialController>()!.Pointer;
        // The key is held until the pointer is so far from the user that the build button goes
        // dead.
        KilnHost.Current.Input.KeyDown(Key.Right);
        StepUntil(() => !Scenes.First<MapTutorialController>()!.CreateStadiumButton.Interactable);
        KilnHost.Current.Input.KeyUp(Key.Right);
        Step(2);
        // The keys moved the stadium, not the user.
        Assert.Equal(139.7671, DeviceLocation.Walker.Longitude, 0.000001);
        pointer.Place = Map.AvaterController.Position;
        Dialogs.Instance!.Tell("…").Forget();
        Step(30);
        // With a dialog open the same key must not move the pointer, even over thirty steps.
        KilnHost.Current.Input.KeyDown(Key.Right);
        Step(30);
        KilnHost.Current.Input.KeyUp(Key.Right);
        Assert.Equal(Map.AvaterController.Position, pointer.Place);
        Dialogs.Instance.CloseDialog();
        StepUntil(() => !Dialogs.Instance.IsOpen);
        Step(30);
        Press("Label_Home_Build");
        StepUntil(() => chosen != null);
        Assert.Equal(("Lena Park", STADIUM_TYPE.UserStadium), (chosen!.Name, chosen.Type));
        Assert.NotNull(Map.Stadiums.Find(chosen.StadiumKey));
        Assert.Empty(Errors);
    }

    [Fact]
    public void One_that_is_near_can_be_chosen_and_changed_for_another()
    {
        OpenMap(35.6824, 139.7655);
        Assert.True(isNear);
        Tap();
        StepUntil(() => chosen != null);
        // Cleared before the guide ends, so the last wait can only be met by a second choice.
        chosen = null;
        guide.SetResult();
        StepUntil(() => Map.Touch.Tapped != null);
        Step(30);
        Tap();
        StepUntil(() => chosen != null);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_leaves_is_looked_for_once_more_and_then_may_go_to_the_title()
    {
        OpenMap(35.6812, 139.7671);
        // Back to null, so that the wait after the first "Yes" proves a new search and not the old
        // answer.
        isNear = null;
        Leave("Label_Home_FindAgain");
        StepUntil(() => isNear != null);
        Step(60);
        Leave("Label_Home_LeaveQuestion");
        AwaitTitle();
        Assert.True(Scenes.IsLoaded(SceneNames.Title));
        Assert.Empty(Errors);
    }

    void Leave(string question)
    {
        Press(Scenes.First<MapTutorialController>()!.CloseButton);
        Assert.True(IsShown(question));
        Press(Scenes.All<Label>().First(label => label.Text == SystemText.GetText("Yes")));
    }

    void OpenMap(double latitude, double longitude)
    {
        AcceptTerms();
        SignIn();
        StepUntil(() => Scenes.IsLoaded("Tutorial") && WorldManager.CheckTutorial);
        DeviceLocation.Walker.MoveTo(latitude, longitude);
        var hooks = TutorialHooks.Current;
        hooks.IsSelectStadium = found =>
        {
            isNear = found;
            return Task.CompletedTask;
        };
        hooks.CreateStadiumName = _ => Task.FromResult<string?>("Lena Park");
        hooks.StadiumSelectAction = stadium =>
        {
            chosen = stadium;
            // The same task is returned for later choices too; once completed, it no longer holds
            // them up.
            return guide.Task;
        };
        KilnSceneManager.Instance.LoadScene(SceneNames.Map);
        StepUntil(() => isNear != null);
        Step(60);
    }

    static void Tap()
    {
        // Takes the user stadium nearest to the figure; if there is none, MinBy gives null and the
        // next line throws.
        var icon = Map.Stadiums.Icons.Where(icon => icon.Information.Type == STADIUM_TYPE.UserStadium).MinBy(icon => (icon.Transform.Position - Map.AvaterController.Position).Length())!;
        var at = Map.MapOrbit.MainCamera.WorldToScreen(icon.Transform.Position);
        // Calls the tap handler directly with the icon's place on the screen, without any pointer
        // events.
        Map.Touch.Tapped!(new(at.X, at.Y));
    }
}
