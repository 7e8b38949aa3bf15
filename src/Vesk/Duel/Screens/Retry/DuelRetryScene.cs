/*
 * Builds the screen on which DuelRetryController asks its question, in two variants. The base
 * recipe lays out the shared parts: clock, buttons, item page and dialogs. The flag tells then
 * picks the middle piece, either the lost round or the score of the matches. Build creates the
 * pieces first and hands them to the controller last, which does the rest at run time.
 */
namespace Vesk.Duel;

/// <summary>Lies over the film of the lost round.</summary>
/// <param name="tells">Whether to explain a lost round; otherwise a match is over and the score is shown.</param>
abstract class DuelOfferScene(string name, string titleID, string hintID, bool tells) : SceneRecipe
{
    public sealed override string Name => name;

    public sealed override void Build(Scene scene)
    {
        var canvas = Ui.Canvas(name, CanvasOrder.Menu, fillsScreen: true);
        var dialogs = StadiumMenuItemUseBuyDialogs.Build();
        var page = Ui.Group("Offer");
        // The pane sits on the page itself, so the page as a whole is the button for going on.
        var screen = page.Add(new SimplePressButtonPane());
        page.Add(new KeyRole(KeyMeaning.Confirm));
        var offer = Ui.Panel(page, PanelMotion.Fade).On(canvas);
        Ui.Picture(Draw.Shade(fromTop: true), takesTouches: true).On(page).Across(0, 900, 0);
        Ui.Picture(Draw.Shade(fromTop: false), takesTouches: true).On(page).Fill(0, 900);
        var column = Ui.Group("Column").Add(new CanvasGroup()).On(page).Upright();
        Ui.Text(TextStyles.Title.Centered() with { Size = 110, MinSize = 70 }, GameText.GetText(titleID), Palette.TextOnDark).On(column).Across(96, 150, 40);
        var clock = Ui.Ring(1, onDark: true).On(column).Pin(Corner.Top, 0, -286, 300, 300);
        var count = Ui.Text(TextStyles.NumberL.FixedDigits() with { Size = 150, Wraps = false }, "", Palette.TextOnDark).On(clock).Fill();
        Ui.TapPrompt(GameText.GetText(hintID)).On(column).Pin(Corner.Bottom, 0, 330);
        // Exactly one of lost and matches is built, the other stays null. The controller calls
        // both through ?. and so skips the missing one.
        var lost = tells ? LostRound.Build().On(column).Pin(Corner.Bottom, 0, 450, LostRound.Width, LostRound.Height) : null;
        // The card is sized for three rows here, while Show makes a row for each match of the
        // duel. The two numbers have to agree.
        var matches = tells ? null : DuelRoundResultController.Build(3).On(column).Pin(Corner.Top, 0, -850);
        var leave = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Retry_GiveUp"), Icons.Flag).On(column).Pin(Corner.BottomLeft, 52, 128, 474, 124);
        var items = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Retry_Items"), Icons.Bag).On(column).Pin(Corner.BottomRight, -52, 128, 474, 124);
        // Hangs on the canvas and not on the page, because the page fades out with the offer while
        // the items are open.
        var itemPage = DuelItemsPage.Build(dialogs, GameText.GetText("Label_Common_Continue"), AnswerSounds.All(UiSound.Press)).On(canvas);
        scene.Add(canvas.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(name)).Add(new DuelRetryController
        {
            Offer = offer,
            Clock = clock,
            Count = count,
            Lost = lost,
            Matches = matches,
            Screen = screen,
            LeaveButton = leave,
            ItemsButton = items,
            Items = itemPage
        });
    }
}

sealed class DuelRetryScene() : DuelOfferScene(DuelScreenNames.Retry, "Label_Retry_Title", "Label_Retry_Hint", tells: true);

/// <summary>
/// With tells false, LostRound is left out and the score card takes its place; the texts speak of
/// the next match.
/// </summary>
sealed class DuelGiveupScene() : DuelOfferScene(DuelScreenNames.Giveup, "Label_Retry_NextTitle", "Label_Retry_NextMatch", tells: false);
