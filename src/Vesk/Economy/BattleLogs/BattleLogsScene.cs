/*
 * Puts together the battle log's menu screen, a stage for dialogs and the controller, which gets
 * both along with the log and fetches the records when the menu starts.
 */
namespace Vesk.Economy;

/// <summary>The user's street battles: how many are won, and against whom.</summary>
sealed class BattleLogsScene : SceneRecipe
{
    public override string Name => SceneNames.BattleLogs;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Log_Title"));
        var log = BattleLog.Build(menu.Frame);
        var stage = DialogStage.Build("Dialogs");
        scene.Add(menu.Canvas.Actor);
        scene.Add(stage.Actor);
        scene.Add(new Actor(nameof(BattleLogController))).Add(new BattleLogController
        {
            Menu = menu,
            Log = log,
            Stage = stage
        });
    }
}
