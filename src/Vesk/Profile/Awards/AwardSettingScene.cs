namespace Vesk.Profile;

/// <summary>All awards that the user has won. He chooses the one that is shown with his name.</summary>
sealed class AwardSettingScene : SceneRecipe
{
    public override string Name => SceneNames.AwardSetting;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas("Awards", CanvasOrder.Menu + 20, fillsScreen: true);
        var ground = Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill();
        var frame = Ui.MenuFrame(GameText.GetText("Label_Awards_Title")).Pin(Corner.Middle, 0, 0, 1080, 1920);
        var window = Ui.Panel("Window", PanelMotion.Sheet, ground.Actor, frame.Actor).On(canvas);

        var banner = Ui.Picture(Draw.SideCard(opponent: false)).On(frame.Sheet).At(36, 34, 1008, 176);
        var medal = Ui.Picture(null).On(banner).Pin(Corner.Left, 28, 0, 132, 132);
        Ui.Text(TextStyles.Caption.InOneLine(), GameText.GetText("Label_Awards_Shown"), Palette.TextOnDarkSecond).On(banner).At(180, 28, 790, 48);
        var now = Ui.Text(TextStyles.Heading.Left().InOneLine(), "", Palette.TextOnDark).On(banner).At(180, 76, 790, 76);
        var sort = Ui.SortRow().On(frame.Sheet).At(40, 232);

        AwardSettingController? controller = null;
        var pager = Ui.Pager();
        var foot = Ui.FootBar(pager).On(frame.Sheet);
        var list = Ui.InfiniteList(AwardSelect.Build, (i, cell) => controller!.ScrollUpdate(i, cell), spacing: 14, padding: 16)
            .On(frame.Sheet).Fill(0, 342, 0, foot.Rect.Height);
        var none = Ui.Text(TextStyles.Body.Centered(), GameText.GetText("Label_Sort_NoneFound"), Palette.TextOnLightSecond).On(frame.Sheet).Pin(Corner.Middle, 0, 0, 860, 160);
        none.Actor.ActiveSelf = false;
        var filter = AwardSortFilter.Build().On(canvas);

        scene.Add(canvas.Actor);
        controller = new()
        {
            Window = window,
            CloseButton = frame.Close,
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
