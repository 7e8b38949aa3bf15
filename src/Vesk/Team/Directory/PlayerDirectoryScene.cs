/*
 * Assembles the album scene: the menu with its filter button and list, a hidden notice for an
 * empty list, the page that opens over it and a stage for dialogs. All of them are handed to one
 * controller, which fills the list's rows.
 */
namespace Vesk.Team;

/// <summary>The album: who has ever played for the user, and who is still missing.</summary>
sealed class PlayerDirectoryScene : SceneRecipe
{
    public override string Name => SceneNames.PlayerDirectory;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Album_Title"));
        var filter = menu.Frame.AddToHead(Ui.RoundButton(Icons.Filter, RoundButtonKind.Dark));
        // Declared before the list because the row callback captures it. It is assigned below, and
        // no row may be filled before that.
        PlayerDirectoryController? controller = null;
        var list = Ui.InfiniteList(PlayerDirectoryListMold.Build, (i, cell) => controller!.Fill(i, cell), spacing: 26, padding: 40).On(menu.Frame.Sheet);
        Ui.CellKeys(list);
        var none = Ui.Empty("", GameText.GetText("Label_Album_Empty")).On(menu.Frame.Sheet).Pin(Corner.Middle);
        none.Actor.ActiveSelf = false;
        var page = PlayerDirectoryPage.Build().On(menu.Canvas);
        var stage = DialogStage.Build("Dialogs");

        scene.Add(menu.Canvas.Actor);
        scene.Add(stage.Actor);
        controller = new() { Menu = menu, FilterButton = filter, List = list, NoneFound = none, Page = page, Stage = stage };
        scene.Add(new Actor(nameof(PlayerDirectoryController))).Add(controller);
    }
}
