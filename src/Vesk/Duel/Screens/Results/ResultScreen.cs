namespace Vesk.Duel;

/// <summary>
/// A full page after a duel. Each question rebuilds it, so nothing remains of the last match. A press counts only once the page waits
/// for it, so hurried users miss nothing.
/// </summary>
abstract class ResultScreen : Component, IQuestion<bool>
{
    TapPrompt? prompt;

    /// <summary>As large as the window.</summary>
    public required Actor Page { get; init; }

    /// <summary>The whole screen as a button.</summary>
    public required SimplePressButtonPane Screen { get; init; }

    public bool IsWaiting { get; private set; }

    protected static DuelInformation Duel => WorldManager.DuelInformation;

    public async Task<bool> Ask()
    {
        foreach (var last in Page.Children.ToArray()) last.Destroy();
        Screen.Interactable = false;
        await Show();
        return true;
    }

    protected abstract Task Show();

    /// <summary>Waits for a tap, with a pulsing prompt at the foot of the page.</summary>
    protected async Task Tap()
    {
        prompt = Ui.TapPrompt(GameText.GetText("Label_Common_TapToContinue")).On(Page).Pin(Corner.Bottom, 0, 80);
        await Answer(UiSound.Press, Screen);
        prompt.Actor.Destroy();
    }

    /// <summary>Shows something more while the page waits for its tap, which doesn't count meanwhile.</summary>
    protected async Task Interlude(Func<Task> show)
    {
        Allow(false);
        await show();
        Allow(true);

        void Allow(bool isAllowed)
        {
            if (prompt.IsAlive()) IsWaiting = Screen.Interactable = prompt!.Actor.ActiveSelf = isAllowed;
        }
    }

    /// <summary>Waits for a button at the foot of the page.</summary>
    /// <param name="alsoOutside">Whether a press anywhere else also counts.</param>
    protected async Task Press(string text, string sound = UiSound.Press, bool alsoOutside = false)
    {
        var button = Ui.Button(ButtonKind.Primary, ButtonSize.Large, text).On(Page).Pin(Corner.Bottom, 0, 48, 992, 124);
        (button.Interactable, button.Transform.LocalScale) = (false, new(0));
        await Own(button.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack).Over);
        await Answer(sound, alsoOutside ? [button, Screen] : [button]);
    }

    async Task Answer(string sound, params SimplePressButtonPane[] areas)
    {
        var pressed = new TaskCompletionSource();
        foreach (var area in areas) (area.SEName, area.Interactable, area.OnReactionComplete) = (sound, true, _ => pressed.TrySetResult());
        IsWaiting = true;
        await Own(pressed.Task);
        IsWaiting = Screen.Interactable = false;
    }
}
