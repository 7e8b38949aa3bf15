namespace Vesk;

/// <content>Questions and notices as tasks. They wait for their turn until no other message is open.</content>
public sealed partial class Dialogs
{
    /// <param name="asker">If this is destroyed while the question is open, the question closes with it.</param>
    /// <param name="sounds">If they aren't the usual ones.</param>
    /// <returns>True only for yes: closing the dialog means no.</returns>
    public async Task<bool> Ask(string message, string? yes = null, string? no = null, string title = "", string icon = Icons.Help, bool isDanger = false, Component? asker = null, AnswerSounds? sounds = null)
    {
        await Turn();
        if (asker is { IsDestroyed: true }) return false;
        var isYes = false;
        sounds ??= AnswerSounds.Usual;
        var answer = new TaskCompletionSource<bool>();
        OpenTwoButtonMessageDialog(message,
            new(no ?? SystemText.GetText("No"), () => CloseDialog(), Sound: sounds.No),
            new(yes ?? SystemText.GetText("Yes"), () =>
            {
                isYes = true;
                CloseDialog();
            }, isDanger, sounds.Yes),
            bgCloseEnable: true, onClose: () => answer.SetResult(isYes), title, icon, sounds.Outside);
        if (asker != null) Run(() => LeaveWith(asker, answer.Task));
        return await Own(answer.Task);
    }

    /// <summary>Completes when the user has closed it.</summary>
    public async Task Tell(string message, string title = "", string icon = Icons.Info, string sound = UiSound.Confirm)
    {
        await Turn();
        var closed = new TaskCompletionSource();
        OpenOneButtonMessageDialog(message, new(SystemText.GetText("Close"), () => CloseDialog(), Sound: sound), bgCloseEnable: true, onClose: closed.SetResult, title, icon);
        await Own(closed.Task);
    }

    async Task LeaveWith(Component asker, Task answer)
    {
        await Until(() => answer.IsCompleted || asker.IsDestroyed);
        if (!answer.IsCompleted) CloseDialog();
    }

    async Task Turn()
    {
        while (LayerOf(Kind.Message).IsOpen) await Until(() => !LayerOf(Kind.Message).IsOpen);
    }
}
