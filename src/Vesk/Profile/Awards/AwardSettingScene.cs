/*
 * Lays out the award screen from top to bottom: the banner with the award in use, the sort row,
 * the list and the pager. The sheet for sorting lies on the canvas beside them. All parts that
 * change later go to AwardSettingController, which fills them once it starts.
 */
namespace Vesk.Profile;

/// <summary>All awards that the user has won, to choose the one that is shown with their name.</summary>
sealed class AwardSettingScene : SceneRecipe
{
    public override string Name => SceneNames.AwardSetting;

    public override void Build(Scene scene)
    {
        var menu = Ui.MenuScreen(Name, GameText.GetText("Label_Awards_Title"));

        var banner = Ui.Picture(Draw.SideCard(opponent: false)).On(menu.Frame.Sheet).At(36, 34, 1008, 176);
        var medal = Ui.Picture(null).On(banner).Pin(Corner.Left, 28, 0, 132, 132);
        Ui.Text(TextStyles.Caption.InOneLine(), GameText.GetText("Label_Awards_Shown"), Palette.TextOnDarkSecond).On(banner).At(180, 28, 790, 48);
        var now = Ui.Text(TextStyles.Heading.Left().InOneLine(), "", Palette.TextOnDark).On(banner).At(180, 76, 790, 76);
        var sort = Ui.SortRow().On(menu.Frame.Sheet).At(40, 232);

        // List and controller need each other, so the list's callback captures this variable while
        // it is still null. It must be assigned before the first cell is filled, which happens
        // only after the controller calls List.Init.
        AwardSettingController? controller = null;
        var pager = Ui.Pager();
        var foot = Ui.FootBar(pager).On(menu.Frame.Sheet);
        // The list ends where the foot bar begins, so the bar has to be built first.
        var list = Ui.InfiniteList(AwardSelect.Build, (i, cell) => controller!.ScrollUpdate(i, cell), spacing: 14, padding: 16)
            .On(menu.Frame.Sheet).Fill(0, 342, 0, foot.Rect.Height);
        pager.List = list.Rect;
        menu.Frame.Rows = list.View;
        var none = Ui.Text(TextStyles.Body.Centered(), GameText.GetText("Label_Sort_NoneFound"), Palette.TextOnLightSecond).On(menu.Frame.Sheet).Pin(Corner.Middle, 0, 0, 860, 160);
        // Stays hidden until ChangePage finds that a filter left nothing.
        none.Actor.ActiveSelf = false;
        var filter = AwardSortFilter.Build().On(menu.Canvas);

        scene.Add(menu.Canvas.Actor);
        controller = new()
        {
            Menu = menu,
            Medal = medal,
            NowAwardText = now,
            SortRow = sort,
            SortFilter = filter,
            List = list,
            NoneFound = none,
            Footer = pager
        };
        scene.Add(new Actor(nameof(AwardSettingController))).Add(controller);
    }
}
