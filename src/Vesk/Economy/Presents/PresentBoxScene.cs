/*
 * Assembles the presents screen: a menu with the scrolling list, a notice for an empty box, and a
 * foot bar with the pager and the button that receives all. The controller is added last, with
 * references to the parts and dialogs built before it.
 */
namespace Vesk.Economy;

/// <summary>The presents that wait for the user.</summary>
sealed class PresentBoxScene : SceneRecipe
{
    public override string Name => SceneNames.PresentBox;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Present_Title"));

        var list = Ui.List().On(menu.Frame.Sheet);
        var none = Ui.Empty(GameText.GetText("Label_Present_EmptyTitle"), GameText.GetText("Label_Present_EmptyText")).On(menu.Frame.Sheet).Pin(Corner.Middle, 0, 120);
        var pager = Ui.Pager();
        var all = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Present_ReceiveAll"), Icons.Present);
        var foot = Ui.FootBar(pager, all).On(menu.Frame.Sheet);
        // The foot bar has to be built before this, since its height sets the room that the list
        // leaves for it.
        pager.List = list.Fill(0, 0, 0, foot.Rect.Height).Rect;
        (menu.Frame.Rows, menu.Frame.Foot) = (list, foot);

        var dialogs = PresentDialogsCtr.Build();
        scene.Add(menu.Canvas.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(nameof(PresentBoxCtr))).Add(new PresentBoxCtr
        {
            Menu = menu,
            List = list,
            None = none.Actor,
            Pager = pager,
            AllReceiveButton = all,
            CtrDialogs = dialogs
        });
    }
}
