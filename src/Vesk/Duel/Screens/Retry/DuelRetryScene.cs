namespace Vesk.Duel;

/// <summary>Lies over the film of the lost round.</summary>
abstract class DuelOfferScene(string name, string titleID, string hintID) : SceneRecipe
{
    public sealed override string Name => name;

    public sealed override void Build(Scene scene)
    {
        var canvas = Ui.Canvas(name, CanvasOrder.Menu + 20, fillsScreen: true);
        var dialogs = StadiumMenuItemUseBuyDialogs.Build();
        var page = Ui.Group("Offer");
        var screen = page.Add(new SimplePressButtonPane { SEName = "01" });
        page.Add(new KeyRole(KeyMeaning.Confirm));
        var offer = Ui.Panel(page, PanelMotion.Fade).On(canvas);
        Ui.Picture(Draw.Shade(fromTop: true), takesTouches: true).On(page).Across(0, 900, 0);
        Ui.Picture(Draw.Shade(fromTop: false), takesTouches: true).On(page).Fill(0, 900);
        Ui.Text(TextStyles.Title.Centered() with { Size = 110, MinSize = 70 }, GameText.GetText(titleID), Palette.TextOnDark).On(page).Across(96, 150, 40);
        var clock = Ui.Ring(1, onDark: true).On(page).Pin(Corner.Top, 0, -286, 300, 300);
        var count = Ui.Text(TextStyles.NumberL.Running() with { Size = 150, Wraps = false }, "", Palette.TextOnDark).On(clock).Fill();
        var matches = BuildMatches()?.On(page).Pin(Corner.Top, 0, -850);
        Ui.TapPrompt(GameText.GetText(hintID)).On(page).Pin(Corner.Bottom, 0, 330);
        var leave = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Retry_GiveUp"), Icons.Flag).On(page).Pin(Corner.BottomLeft, 52, 128, 474, 124);
        var items = Ui.Button(ButtonKind.Secondary, ButtonSize.Large, GameText.GetText("Label_Retry_Items"), Icons.Bag).On(page).Pin(Corner.BottomRight, -52, 128, 474, 124);
        var itemPage = DuelItemsPage.Build(dialogs, GameText.GetText("Label_Common_Continue")).On(canvas);
        scene.Add(canvas.Actor);
        scene.Add(dialogs.Actor);
        scene.Add(new Actor(name)).Add(new DuelRetryController
        {
            Offer = offer,
            Clock = clock,
            Count = count,
            Screen = screen,
            LeaveButton = leave,
            ItemsButton = items,
            Items = itemPage,
            Matches = matches
        });
    }

    /// <summary>What lies between the clock and the buttons.</summary>
    protected virtual DuelRoundResultController? BuildMatches() => null;
}

sealed class DuelRetryScene() : DuelOfferScene(DuelScreenNames.Retry, "Label_Retry_Title", "Label_Retry_Hint");

sealed class DuelGiveupScene() : DuelOfferScene(DuelScreenNames.Giveup, "Label_Retry_NextTitle", "Label_Retry_NextMatch")
{
    protected override DuelRoundResultController BuildMatches() => DuelRoundResultController.Build(3);
}
