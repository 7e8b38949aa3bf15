namespace Vesk.Economy;

/// <summary>The presents that wait for the user.</summary>
sealed class PresentBoxScene : SceneRecipe
{
    public override string Name => SceneNames.PresentBox;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas("PresentBox", CanvasOrder.Menu + 10, fillsScreen: true);
        var frame = Ui.MenuFrame(GameText.GetText("Label_Present_Title")).Pin(Corner.Middle, 0, 0, 1080, 1920);
        var ground = Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        var window = Ui.Panel("Window", PanelMotion.Sheet, ground.Actor, frame.Actor).On(canvas);

        var list = Ui.List().On(frame.Sheet);
        var none = Ui.Empty(GameText.GetText("Label_Present_EmptyTitle"), GameText.GetText("Label_Present_EmptyText")).On(frame.Sheet).Pin(Corner.Middle, 0, 120);
        var pager = Ui.Pager();
        var all = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Present_ReceiveAll"), Icons.Present);
        var foot = Ui.FootBar(pager, all).On(frame.Sheet);
        list.Fill(0, 0, 0, foot.Rect.Height);

        var dialogs = PresentDialogsCtr.Build();
        scene.Add(canvas.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(nameof(PresentBoxCtr))).Add(new PresentBoxCtr
        {
            Tween = window,
            CloseButton = frame.Close,
            List = list,
            None = none.Actor,
            Pager = pager,
            AllReceiveButton = all,
            CtrDialogs = dialogs
        });
    }
}
