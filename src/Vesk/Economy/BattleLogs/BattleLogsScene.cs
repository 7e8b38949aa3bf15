namespace Vesk.Economy;

/// <summary>The user's street battles: how many are won, and against whom.</summary>
sealed class BattleLogsScene : SceneRecipe
{
    public override string Name => SceneNames.BattleLogs;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas("BattleLogs", CanvasOrder.Menu + 10, fillsScreen: true);
        var ground = Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        var frame = Ui.MenuFrame(GameText.GetText("Label_Log_Title")).Pin(Corner.Middle, 0, 0, 1080, 1920);
        var log = BattleLog.Build(frame);
        var window = Ui.Panel("Window", PanelMotion.Sheet, ground.Actor, frame.Actor).On(canvas);
        var stage = DialogStage.Build("Dialogs");
        scene.Add(canvas.Actor);
        scene.Add(stage.Actor);
        scene.Add(new Actor(nameof(BattleLogController))).Add(new BattleLogController
        {
            MainWindow = window,
            CloseButton = frame.Close,
            Log = log,
            Stage = stage,
            ParentCanvas = canvas
        });
    }
}
