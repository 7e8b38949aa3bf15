/*
 * Creates the menu, the empty-list notice and the purchase dialogs, then hands them to the
 * controller, which loads and shows the check-ins.
 */
namespace Vesk.Map;

/// <summary>The stadiums where the user has checked in lately.</summary>
sealed class CheckInStadiumListScene : SceneRecipe
{
    public override string Name => SceneNames.CheckInStadiumList;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Checkin_List"));
        var nowhere = Ui.Empty(GameText.GetText("Label_Items_EmptyTitle"), GameText.GetText("Label_Checkin_ListEmpty")).On(menu.Frame.Sheet).Pin(Corner.Middle);
        // Starts hidden, so it can't show before the controller has an answer and finds no
        // stadiums in it.
        nowhere.Actor.ActiveSelf = false;
        var purchases = StadiumMenuItemUseBuyDialogs.Build();
        scene.Add(menu.Canvas.Actor);
        scene.Add(purchases.Actor);
        scene.Add(new Actor(nameof(CheckInStaduimListController))).Add(new CheckInStaduimListController { Menu = menu, Nowhere = nowhere, Purchases = purchases });
    }
}
