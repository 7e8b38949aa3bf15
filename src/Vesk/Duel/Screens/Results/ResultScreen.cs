namespace Vesk.Duel;

/// <summary>
/// A page of its own after a duel. Each question builds it anew, so nothing of the last match stays. While something is being shown a
/// tap finishes what still moves.
/// </summary>
abstract class ResultScreen : Component, IQuestion<bool>
{
    TaskCompletionSource? tap;
    int interludes;

    /// <summary>As large as the window.</summary>
    public required Actor Page { get; init; }

    /// <summary>All of it can be pressed.</summary>
    public required SimplePressButtonPane Screen { get; init; }

    protected static DuelInformation Duel => WorldManager.DuelInformation;

    public Haste Haste { get; private set; } = null!;

    public async Task<bool> Ask()
    {
        foreach (var last in Page.Children.ToArray()) last.Destroy();
        Haste = new(this);
        Screen.OnReactionComplete = _ =>
        {
            if (tap == null || interludes > 0) Haste.Hurry();
            else tap.TrySetResult();
        };
        await Show();
        return true;
    }

    protected abstract Task Show();

    /// <summary>Something more to see while the page waits for its tap: the first one ends that.</summary>
    protected async Task Interlude(Func<Haste, Task> show)
    {
        interludes++;
        Haste = new(this);
        await show(Haste);
        interludes--;
    }

    /// <summary>With a prompt that breathes at the foot of the page.</summary>
    protected async Task Tap()
    {
        var prompt = Ui.TapPrompt(GameText.GetText("Label_Common_TapToContinue")).On(Page).Pin(Corner.Bottom, 0, 80);
        tap = new();
        await Own(tap.Task);
        tap = null;
        prompt.Actor.Destroy();
    }

    /// <summary>Waits for a button at the foot of the page.</summary>
    protected async Task Press(string text)
    {
        var button = Ui.Button(ButtonKind.Primary, ButtonSize.Large, text).On(Page).Pin(Corner.Bottom, 0, 48, 992, 124);
        button.Transform.LocalScale = new(0);
        _ = button.Transform.ScaleTo(1, 0.2).Ease(Ease.OutBack);
        var pressed = new TaskCompletionSource();
        button.OnReactionComplete = _ => pressed.TrySetResult();
        await Own(pressed.Task);
    }
}
