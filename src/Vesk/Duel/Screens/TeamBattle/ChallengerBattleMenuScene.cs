namespace Vesk.Duel;

sealed class ChallengerBattleMenuScene : SceneRecipe
{
    public override string Name => SceneNames.ChallengerBattleMenu;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas(Name, CanvasOrder.Menu, fillsScreen: true);
        var dialogs = StadiumMenuItemUseBuyDialogs.Build();
        var page = Ui.Group("Page", Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill().Actor);
        var window = Ui.Panel(page, PanelMotion.Sheet).On(canvas);
        canvas.Hides = window.IsOpen;
        var header = Ui.Text(TextStyles.Title.InOneLine(), "", Palette.TextOnDark).On(page).At(52, 48, 660, 100);
        var close = Ui.CloseButton().On(page).Pin(Corner.TopRight, -48, -48);
        var opponent = OpponentCard.Build().On(page).Pin(Corner.Top, 0, -206, OpponentCard.Width, OpponentCard.Height);
        var team = PlayerTeamInfo.Build().On(page).Pin(Corner.Top, 0, -1080, OpponentCard.Width, PlayerTeamInfo.Height);
        Ui.Tag(GameText.GetText("Label_Common_Versus"), Palette.Chalk0, Palette.TextOnLight, 104).On(page).Pin(Corner.Top, 0, -1020);
        var next = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Duel_ChooseItems"), Icons.Next).On(page).Pin(Corner.Bottom, 0, 76, 984, 124);
        var items = DuelItemsPage.Build(dialogs, GameText.GetText("Label_Duel_Start")).On(canvas);
        scene.Add(canvas.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(nameof(ChallengerBattleMenu))).Add(new ChallengerBattleMenu
        {
            MainCanvas = canvas,
            BaseWindow = window,
            Header = header,
            CloseButton = close,
            Opponent = opponent,
            PlayerTeamInfo = team,
            NextButton = next,
            Items = items,
            FlickClose = page.Add(new OriginalFlickGesture())
        });
    }
}
