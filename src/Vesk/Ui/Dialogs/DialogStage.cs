namespace Vesk;

/// <summary>
/// The dialogs of one screen over one dimmed background, each replacing the last. A question is a task that completes with the
/// first answer, but its dialog stays until the next one or <see cref="Close"/>, so nothing flickers between them:
/// <code>
/// var isSure = await Own(stage.Ask(false, answer => Ui.Dialog(Icons.Trash, title, text, null,
///     DialogStage.Button(ButtonKind.Secondary, no, () => answer(false)), DialogStage.Button(ButtonKind.Danger, yes, () => answer(true)))));
/// </code>
/// </summary>
public sealed class DialogStage : Component
{
    DimmedPanel? shown;

    public bool IsOpen => shown != null;

    public static DialogStage Build(string name, int order = CanvasOrder.Dialog + 50) =>
        Ui.Canvas(name, order, fillsScreen: true).Actor.Add(new DialogStage());

    public static SimplePressButton Button(ButtonKind kind, string text, Action action, string? icon = null, string? sound = null)
    {
        var button = Ui.Button<SimplePressButton>(kind, ButtonSize.Large, text, icon);
        button.SEName = sound ?? (kind == ButtonKind.Secondary ? UiSound.Back : UiSound.Confirm);
        button.OnReactionComplete = _ => action();
        return button;
    }

    /// <param name="leave">The answer if the user closes the dialog, presses outside it or presses escape.</param>
    public async Task<T> Ask<T>(T leave, Func<Action<T>, DimmedPanel> build)
    {
        var answer = new TaskCompletionSource<T>();
        var dialog = build(given => answer.TrySetResult(given));
        dialog.Background.Actor.Add(new SimplePressButtonPane { SEName = UiSound.Back }).OnReactionComplete = _ => answer.TrySetResult(leave);
        if (dialog.CloseButton is { } close)
        {
            close.OnReactionComplete = _ => answer.TrySetResult(leave);
        }
        Show(dialog);
        return await Own(answer.Task);
    }

    /// <summary>Asks a plain question. Closing the dialog means no.</summary>
    /// <param name="yes">The word on the button: "Yes" if none is given, and "No" on the other.</param>
    public Task<bool> Confirm(string icon, string question, string? yes = null, string? no = null, string title = "", ButtonKind kind = ButtonKind.Primary) =>
        Ask(false, answer => Ui.Dialog(icon, title, question, null,
            Button(ButtonKind.Secondary, no ?? SystemText.GetText("No"), () => answer(false)),
            Button(kind, yes ?? SystemText.GetText("Yes"), () => answer(true))));

    /// <summary>Shows a message; completes when the user has closed it.</summary>
    public Task Tell(string message, string title = "", string icon = Icons.Info, string sound = UiSound.Confirm) => Ask(true, answer =>
        Ui.Dialog(icon, title, message, null, Button(ButtonKind.Primary, SystemText.GetText("Close"), () => answer(true), sound: sound)));

    /// <summary>Completes when the last dialog is gone.</summary>
    public async Task Close()
    {
        if (shown is not { } last) return;
        shown = null;
        await Dismiss(last);
    }

    void Show(DimmedPanel dialog)
    {
        var last = shown;
        shown = dialog;
        dialog.On(Actor);
        if (last == null)
        {
            dialog.Open();
            return;
        }
        dialog.OpenInPlaceOf(last);
        Run(() => Dismiss(last));
    }

    async Task Dismiss(DimmedPanel dialog)
    {
        await Own(dialog.Close());
        dialog.Actor.Destroy();
    }
}
