namespace Vesk.Duel;

/// <summary>The page of items before a duel and between rounds.</summary>
sealed class DuelItemsPage : Component
{
    public required TweenableUI Window { get; init; }
    public required MenuFrame Frame { get; init; }
    public required DuelItemsUI DuelItems { get; init; }
    public required SimplePressButtonPane NextButton { get; init; }

    /// <returns>Whether the user goes on from here; false for the way back.</returns>
    public async Task<bool> Ask()
    {
        var answer = new TaskCompletionSource<bool>();
        Frame.Close.OnReactionComplete = _ => answer.TrySetResult(false);
        NextButton.OnReactionComplete = _ => answer.TrySetResult(true);
        Window.Open();
        var goesOn = await Own(answer.Task);
        Window.Close();
        await Own(Window.Ended);
        return goesOn;
    }

    /// <param name="next">What the button at the foot says.</param>
    /// <param name="sounds">For continuing and for going back.</param>
    public static DuelItemsPage Build(StadiumMenuItemUseBuyDialogs dialogs, string next, AnswerSounds sounds)
    {
        var frame = Ui.MenuFrame(GameText.GetText("Label_Duel_Items")).Upright();
        DuelMenu.Darken(frame);
        var window = Ui.Panel("ItemPage", PanelMotion.Sheet, Ui.Picture(Draw.MenuFrame(), takesTouches: true).Fill().Actor, frame.Actor);
        var items = DuelItemsBuilder.Build(frame, dialogs);
        var button = Ui.Button(ButtonKind.Primary, ButtonSize.Large, next, Icons.Ball).On(frame.Sheet).Pin(Corner.Bottom, 0, 60, 992, 124);
        (button.SEName, frame.Close.SEName) = (sounds.Yes, sounds.No);
        return window.Actor.Add(new DuelItemsPage { Window = window, Frame = frame, DuelItems = items, NextButton = button });
    }
}
