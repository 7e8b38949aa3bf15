/*
 * Builds the position screen from a pitch with an icon for each entry of PositionBoard, a hint,
 * the exercise and a dialog stage. The controller is created last, because it has to be given all
 * of these except the pitch.
 */
namespace Vesk.Team;

/// <summary>The positions that the visited stadium teaches.</summary>
sealed class PositionAcquireScene : SceneRecipe
{
    public override string Name => SceneNames.PositionAcquire;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Position_Title"));
        menu.Frame.Sheet.Get<Image>()!.Picture = null;
        // Has the board's height, because the places of the icons are measured from this pitch's
        // upper left corner.
        var pitch = Ui.Picture(Draw.Pitch(PositionBoard.Height)).On(menu.Frame.Sheet).Pin(Corner.Top, 0, -12);
        PositionIcon[] icons = [.. PositionBoard.Places.Select(place => PositionIcon.Build(place.Key, place.Value).On(pitch))];
        var hint = Ui.Text(TextStyles.Body.Centered(), GameText.GetText("Label_Position_None"), Palette.TextOnDarkSecond).On(menu.Frame.Sheet).Pin(Corner.Bottom, 0, 14, 980, 110);
        // Hidden until the controller has loaded the list and knows whether a position is open.
        hint.Actor.ActiveSelf = false;
        var exercise = TrainingMiniGame.Build().On(menu.Canvas);
        var stage = DialogStage.Build("Dialogs");

        scene.Add(menu.Canvas.Actor);
        scene.Add(stage.Actor);
        scene.Add(new Actor(nameof(PositionAcquireCtr))).Add(new PositionAcquireCtr
        {
            Menu = menu,
            Icons = icons,
            NothingNew = hint,
            Exercise = exercise,
            Stage = stage
        });
    }
}
