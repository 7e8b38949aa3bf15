namespace Vesk.Duel;

/// <summary>The items as a page of its own between rounds.</summary>
sealed class DuelItemsPage : Component
{
    public required TweenableUI Window { get; init; }
    public required DuelItemsUI DuelItems { get; init; }
    public required SimplePressButtonPane BackButton { get; init; }
    public required SimplePressButtonPane NextButton { get; init; }

    /// <returns>Whether the user goes on from here; false for the way back.</returns>
    public async Task<bool> Ask()
    {
        var answer = new TaskCompletionSource<bool>();
        BackButton.OnReactionComplete = _ => answer.TrySetResult(false);
        NextButton.OnReactionComplete = _ => answer.TrySetResult(true);
        Window.Open();
        var goesOn = await Own(answer.Task);
        Window.Close();
        await Own(Window.Ended);
        return goesOn;
    }

    /// <param name="next">What the button at the foot says.</param>
    public static DuelItemsPage Build(StadiumMenuItemUseBuyDialogs dialogs, string next)
    {
        var page = Ui.Group("ItemPage", Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill().Actor);
        var window = Ui.Panel(page, PanelMotion.Sheet);
        Ui.Text(TextStyles.Title.InOneLine(), GameText.GetText("Label_Duel_Items"), Palette.TextOnDark).On(page).At(52, 48, 700, 100);
        var back = Ui.CloseButton().On(page).Pin(Corner.TopRight, -48, -48);
        var items = DuelItemsBuilder.Build(dialogs).On(page).Pin(Corner.Top, 0, -212, DuelItemsBuilder.Width, DuelItemsBuilder.Height);
        var button = Ui.Button(ButtonKind.Primary, ButtonSize.Large, next, Icons.Ball).On(page).Pin(Corner.Bottom, 0, 76, 984, 124);
        return page.Add(new DuelItemsPage { Window = window, DuelItems = items, BackButton = back, NextButton = button });
    }
}
