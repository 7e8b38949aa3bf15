namespace Vesk;

/// <summary>The dialogs of one kind on a canvas of their own, the latest in front. They close together.</summary>
sealed class DialogLayer : Component
{
    readonly List<Dialog> open = [];

    /// <summary>The dialog whose card is closing or gone while the screen stays dimmed, so the next one may follow at once.</summary>
    Dialog? leaving;

    Action? onClose;
    Task closing = Task.CompletedTask;

    public bool IsOpen => open.Count > 0;

    /// <param name="onClose">Replaces that of the dialogs behind it.</param>
    public void Open(Dialog dialog, Action? onClose)
    {
        // The same dialog with another text takes the place of the first.
        if (open.Find(other => other.Actor.Name == dialog.Actor.Name) is { } last)
        {
            open.Remove(last);
            Run(() => Dismiss(last));
        }
        open.Add(dialog);
        this.onClose = onClose;
        dialog.On(Actor);
        if (leaving.Live() is { } other) dialog.OpenInPlaceOf(other);
        else dialog.Open();
    }

    /// <param name="onComplete">Called when all are closed; never if none was open.</param>
    public void Close(Action? onComplete) => Run(async () =>
    {
        if (IsOpen) closing = CloseAll();
        else if (closing.IsCompleted) return;
        await Own(closing);
        onComplete?.Invoke();
    });

    async Task CloseAll()
    {
        var (dialogs, finish) = (open.ToArray(), onClose);
        open.Clear();
        leaving = dialogs[^1];
        await Own(Task.WhenAll(dialogs.Select(dialog => dialog.CloseCard())));
        finish?.Invoke();
        foreach (var dialog in dialogs) Run(() => Undim(dialog));
    }

    async Task Undim(Dialog dialog)
    {
        // Whoever awaited the answer may ask the next question.
        await NextFrame();
        await Own(dialog.LiftDim());
        dialog.Actor.Destroy();
    }

    async Task Dismiss(Dialog dialog)
    {
        leaving = dialog;
        await Own(dialog.Close());
        dialog.Actor.Destroy();
    }
}
