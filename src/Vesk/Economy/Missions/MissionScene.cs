/*
 * Puts together the mission scene: the menu screen, the tabs with their pages on its sheet, and
 * the dialogs as a root actor of their own. The controller receives all three and does the
 * fetching and receiving.
 */
namespace Vesk.Economy;

/// <summary>What there is to do, and what it brings.</summary>
sealed class MissionScene : SceneRecipe
{
    public override string Name => SceneNames.Mission;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Mission_Title"));
        var dialogs = PresentDialogsCtr.Build();
        scene.Add(menu.Canvas.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(nameof(MissionSceneController))).Add(new MissionSceneController
        {
            Menu = menu,
            MissionUI = MissionUIController.Build().On(menu.Frame.Sheet),
            Dialogs = dialogs
        });
    }
}
