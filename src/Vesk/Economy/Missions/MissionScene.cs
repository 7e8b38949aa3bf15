namespace Vesk.Economy;

/// <summary>What there is to do, and what it brings.</summary>
sealed class MissionScene : SceneRecipe
{
    public override string Name => SceneNames.Mission;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas("Mission", CanvasOrder.Menu + 10, fillsScreen: true);
        var ground = Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        var frame = Ui.MenuFrame(GameText.GetText("Label_Mission_Title")).Pin(Corner.Middle, 0, 0, Canvas.Reference.X, Canvas.Reference.Y);
        var window = Ui.Panel("Window", PanelMotion.Sheet, ground.Actor, frame.Actor).On(canvas);
        var dialogs = PresentDialogsCtr.Build();
        scene.Add(canvas.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(nameof(MissionSceneController))).Add(new MissionSceneController
        {
            Window = window,
            CloseButton = frame.Close,
            MissionUI = MissionUIController.Build().On(frame.Sheet),
            Dialogs = dialogs
        });
    }
}
