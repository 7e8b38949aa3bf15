namespace Vesk.Duel;

/// <summary>
/// A page of its own after a duel. Each question builds it anew, so nothing of the last match stays. A press counts only once the page
/// waits for it, so whoever is in a hurry misses nothing.
/// </summary>
abstract class ResultScreen : Component, IQuestion<bool>
{
    TapPrompt? prompt;

    /// <summary>As large as the window.</summary>
    public required Actor Page { get; init; }

    /// <summary>All of it can be pressed.</summary>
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

    /// <summary>With a prompt that breathes at the foot of the page.</summary>
    protected async Task Tap()
    {
        prompt = Ui.TapPrompt(GameText.GetText("Label_Common_TapToContinue")).On(Page).Pin(Corner.Bottom, 0, 80);
        await Answer(UiSound.Press, Screen);
        prompt.Actor.Destroy();
    }

    /// <summary>Something more to see while the page waits for its tap, which has to wait as well.</summary>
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
    /// <param name="alsoBeside">Or for a press anywhere else.</param>
    protected async Task Press(string text, string sound = UiSound.Press, bool alsoBeside = false)
    {
        var button = Ui.Button(ButtonKind.Primary, ButtonSize.Large, text).On(Page).Pin(Corner.Bottom, 0, 48, 992, 124);
        (button.Interactable, button.Transform.LocalScale) = (false, new(0));
        await Own(button.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack).Over);
        await Answer(sound, alsoBeside ? [button, Screen] : [button]);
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
