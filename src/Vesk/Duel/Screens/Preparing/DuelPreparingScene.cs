/*
 * Builds the page on which a duel is prepared: the opponent's card above the user's, buttons below
 * and a second page for choosing items. Names, changing texts and handlers are left to
 * DuelPreparingController, which receives the parts and fills them when it opens. The same layout
 * serves for merely looking at an opponent; the controller then hides and moves some parts, so
 * their places here depend on each other.
 */
namespace Vesk.Duel;

sealed class DuelPreparingScene : SceneRecipe
{
    public override string Name => SceneNames.DuelPreparing;

    public override void Build(Scene scene)
    {
        var menu = DuelMenu.Build(Name, GameText.GetText("Label_Duel_Title"));
        var dialogs = StadiumMenuItemUseBuyDialogs.Build();
        var page = menu.Frame.Sheet;
        var boost = menu.Frame.AddToHead(Ui.Chip(Icons.Boost, ""));
        var opponent = DuelistCardBuilder.Build(isOpponent: true).On(page).Pin(Corner.Top, 0, -2, DuelistCardBuilder.Width, DuelistCardBuilder.Height);
        var user = DuelistCardBuilder.Build(isOpponent: false).On(page).Pin(Corner.Top, 0, -686, DuelistCardBuilder.Width, DuelistCardBuilder.Height);
        var versus = Ui.Tag(GameText.GetText("Label_Common_Versus"), Palette.Chalk0, Palette.TextOnLight, 104).On(page).Pin(Corner.Top, 0, -616);
        // Lies over the top of the user's card, which starts at 686. When there is a text to show,
        // the controller hides the versus tag and moves that card down by this height, 130, to
        // 816.
        var profile = Ui.Text(TextStyles.BodyL with { Font = TextStyles.Bold, Size = 40, MinSize = 32 }, "", Palette.TextOnDark).On(page).Pin(Corner.Top, 0, -674, 960, 130);
        var edit = Ui.RoundButton(Icons.Edit, size: 96).On(user).Pin(Corner.BottomRight, -24, 24);
        var skills = Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, GameText.GetText("Label_Duel_Skills"), Icons.Swap).On(page).Pin(Corner.BottomLeft, 44, 212, 400, 98);
        var next = Ui.Button(ButtonKind.Secondary, ButtonSize.Medium, GameText.GetText("Label_Duel_ChooseItems"), Icons.Bag).On(page).Pin(Corner.BottomRight, -44, 212, 568, 98);
        var start = Ui.Button(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_Duel_Start"), Icons.Ball).On(page).Pin(Corner.Bottom, 0, 60, 992, 124);
        next.SEName = start.SEName = UiSound.Confirm;
        var items = DuelItemsPage.Build(dialogs, GameText.GetText("Label_Duel_Start"), AnswerSounds.Usual).On(menu.Canvas);
        scene.Add(menu.Canvas.Actor);
        // The items page comes along with the menu's canvas, but the dialogs have an actor of
        // their own.
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(nameof(DuelPreparingController))).Add(new DuelPreparingController
        {
            Menu = menu,
            ExpBoost = boost,
            Opponent = opponent,
            Versus = versus,
            Profile = profile,
            Mine = user,
            ChangeButton = skills,
            EditButton = edit,
            DuelNextButton = next,
            StartButton = start,
            Items = items
        });
    }
}
