/*
 * Lays out the warp screen: home button in the head, sort row and page size above the list, pager
 * in the foot bar. The parts and a separate dialog stage go to the controller, which loads the
 * followed users and handles the presses.
 */
namespace Vesk.Map;

/// <summary>The people the user follows, with their home stadiums and a way to warp there.</summary>
sealed class WarpToStadiumScene : SceneRecipe
{
    const float FootHeight = 160, HeadHeight = 144;

    public override string Name => SceneNames.WarpToStadium;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Warp_Title"));
        var home = menu.Frame.AddToHead(Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, GameText.GetText("Label_Warp_Home"), Icons.Home));
        home.Rect.SizeDelta = new(344, 104);

        // Keeps 144 free above and 160 below. The page size dropdown ends at 32 + 98 = 130, so it
        // fits over the list.
        var listPlace = Ui.Group("Followers").On(menu.Frame.Sheet).Fill(0, HeadHeight, 0, FootHeight);
        var nobody = Ui.Empty(GameText.GetText("Label_Items_EmptyTitle"), GameText.GetText("Label_Warp_Empty")).On(listPlace).Pin(Corner.Middle);
        nobody.Actor.ActiveSelf = false;
        var sort = Ui.SortRow().On(menu.Frame.Sheet).At(36, 32, 608);
        sort.Sort.Face().Text = GameText.GetText("Label_Sort_Sort");
        // The entries must keep the order of PageSizes, because the controller uses the selected
        // index to look up the size there.
        var pageSize = Ui.Dropdown([.. WarpToStudiumController.PageSizes.Select(size => GameText.GetText("Word_Subject", size))]).On(menu.Frame.Sheet).Pin(Corner.TopRight, -36, -32, 384, 98);
        var pager = Ui.Pager();
        Ui.FootBar(pager).On(menu.Frame.Sheet);
        pager.List = listPlace.Rect;
        var dialogs = DialogStage.Build("WarpDialogs");

        scene.Add(menu.Canvas.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(nameof(WarpToStudiumController))).Add(new WarpToStudiumController
        {
            Menu = menu,
            Dialogs = dialogs,
            HomeButton = home,
            ListPlace = listPlace,
            Nobody = nobody,
            Sorting = sort,
            PageSize = pageSize,
            Pager = pager
        });
    }
}
