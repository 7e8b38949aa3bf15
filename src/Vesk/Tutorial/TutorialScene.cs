/*
 * Builds the tutorial's canvases and hands what stands on them to one TutorialController, which
 * runs the steps. Build only assembles: it creates the parts first, then adds their actors to the
 * scene, and the controller comes last because it needs references to them. The orders of three
 * canvases are counted from the guide's speech at Order: home lies one below it, profile one above
 * and the cover two above.
 */
namespace Vesk.Tutorial;

/// <summary>
/// Everything from the first hello to the first home. It stays open below the duels and the map, so the guide's canvas lies over
/// them, and only questions appear in front of him.
/// </summary>
sealed class TutorialScene : SceneRecipe
{
    const int Order = CanvasOrder.Guide;

    public override string Name => SceneNames.Tutorial;

    public override void Build(Scene scene)
    {
        var ground = StadiumBackGround.Build();
        var stadium = TutorialStadium.Build();
        var menu = Ui.Canvas("StadiumCanvas", CanvasOrder.FrontUi, fillsScreen: true);
        var stadiumMenu = StadiumMenuBuilder.Build(menu);
        var home = Ui.Canvas("Home", Order - 1, fillsScreen: true);
        var detail = TutorialStadiumDetail.Build(home);

        var speech = Ui.Canvas("Scenario", Order, fillsScreen: true);
        var script = ScriptBuilder.Build(speech);
        var retry = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Tutorial_Retry"), Icons.Again).Pin(Corner.BottomLeft, 40, 84, 480, 124);
        var next = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Tutorial_Next"), Icons.Next).Pin(Corner.BottomRight, -40, 84, 500, 124);
        (retry.SEName, next.SEName) = (UiSound.Back, UiSound.Confirm);
        // One panel carries both buttons, so the controller gets a single RetryTween for the pair.
        // It has the screen's reference size, so the buttons' corner offsets count from the edges
        // of that area.
        var retryPanel = Ui.Panel("Retry", PanelMotion.FromBottom, retry.Actor, next.Actor).On(speech).Pin(Corner.Middle, 0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        var profile = Ui.Canvas("Profile", Order + 1);
        var questions = DialogStage.Build("TutorialDialogs");
        var cover = Ui.Canvas("Cover", Order + 2, fillsScreen: true);
        var shade = Ui.Picture(Draw.Flat(Color.White), takesTouches: true).On(cover).Fill();
        // Starts inactive because it fills the screen and takes touches: left active, it would
        // cover the guide and keep taps from his buttons.
        shade.Actor.ActiveSelf = false;

        foreach (var actor in (ReadOnlySpan<Actor>)[ground.Actor, stadium.Actor, menu.Actor, home.Actor, speech.Actor, profile.Actor, cover.Actor, questions.Actor]) scene.Add(actor);
        scene.Add(new Actor(nameof(TutorialController))).Add(new TutorialController
        {
            Canvas = home,
            Script = script,
            Cover = cover.Actor.Add(new Cover { Picture = shade }),
            BackGround = ground,
            Stadium = stadium,
            StadiumMenu = stadiumMenu,
            StadiumDetail = detail,
            Profile = ProfileCreation.On(profile),
            Dialogs = questions,
            Retry = retry,
            Next = next,
            RetryTween = retryPanel
        });
    }
}
