namespace Vesk.Duel;

sealed class DuelPreparingScene : SceneRecipe
{
    public override string Name => SceneNames.DuelPreparing;

    public override void Build(Scene scene)
    {
        var canvas = Ui.Canvas(Name, CanvasOrder.Menu, fillsScreen: true);
        var dialogs = StadiumMenuItemUseBuyDialogs.Build();
        var page = Ui.Group("Page", Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill().Actor);
        var window = Ui.Panel(page, PanelMotion.Sheet).On(canvas);
        canvas.Hides = window.IsOpen;
        Ui.Text(TextStyles.Title.InOneLine(), GameText.GetText("Label_Duel_Title"), Palette.TextOnDark).On(page).At(52, 48, 560, 100);
        var boost = Ui.Chip(Icons.Boost, "EXP × 2").On(page).Pin(Corner.TopRight, -190, -66);
        var close = Ui.CloseButton().On(page).Pin(Corner.TopRight, -48, -48);
        var opponent = DuelistCardBuilder.Build(isOpponent: true).On(page).Pin(Corner.Top, 0, -206, DuelistCardBuilder.Width, DuelistCardBuilder.Height);
        var user = DuelistCardBuilder.Build(isOpponent: false).On(page).Pin(Corner.Top, 0, -890, DuelistCardBuilder.Width, DuelistCardBuilder.Height);
        Ui.Tag(GameText.GetText("Label_Common_Versus"), Palette.Chalk0, Palette.TextOnLight, 104).On(page).Pin(Corner.Top, 0, -820);
        var edit = Ui.RoundButton(Icons.Edit, size: 96).On(user).Pin(Corner.BottomRight, -24, 24);
        var skills = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Duel_Skills"), Icons.Swap).On(page).Pin(Corner.BottomLeft, 40, 76, 380, 124);
        var next = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Duel_ChooseItems"), Icons.Next).On(page).Pin(Corner.BottomRight, -40, 76, 596, 124);
        var items = DuelItemsPage.Build(dialogs, GameText.GetText("Label_Duel_Start")).On(canvas);
        scene.Add(canvas.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(nameof(DuelPreparingController))).Add(new DuelPreparingController
        {
            MainCanvas = canvas,
            Window = window,
            ExpBoost = boost.Actor,
            Opponent = opponent,
            User = user,
            CloseButton = close,
            ChangeButton = skills,
            EditButton = edit,
            DuelNextButton = next,
            Items = items,
            FlickGestureClose = page.Add(new OriginalFlickGesture())
        });
    }
}
