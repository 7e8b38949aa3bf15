/*
 * Builds the notice that ends in a restart. The icon comes from the controller's static
 * DialogType, the body stays empty, and the dialog and button go to the controller, whose Start
 * sets the text and opens the dialog.
 */
namespace Vesk.Api;

public sealed class CommonDialogScene : SceneRecipe
{
    public override string Name => CommonDialogSceneController.SceneName;

    public override void Build(Scene scene)
    {
        // Read while the scene is built, so DialogType must be set by then; Open sets it before
        // loading the scene. Every type but UpdateMaster gets the mower.
        var icon = CommonDialogSceneController.DialogType == CommonDialogType.UpdateMaster ? Icons.Update : Icons.Mower;
        var ok = Ui.Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("OK"));
        var dialog = Ui.Dialog(icon, GameText.GetText("60"), "", null, ok);
        var canvas = Ui.Canvas("CommonDialog", CanvasOrder.CommonDialog).Actor.With(dialog.Actor);
        canvas.Add(new CommonDialogSceneController { Dialog = dialog, OkButton = ok });
        scene.Add(canvas);
    }
}
