namespace Vesk;

public static class NameDialog
{
    /// <summary>Why the server rejects a name, in words for the user; null if it accepts it.</summary>
    public static string? ReasonOf(APIResponse? answer) => answer is { Ok: true } ? null : Refusal.Of(answer);

    /// <summary>Lets the user enter a name until the server accepts it.</summary>
    /// <param name="old">The field's initial text.</param>
    /// <param name="check">Returns why a name can't be used, or null if it can.</param>
    /// <param name="sound">For the button that accepts it.</param>
    /// <returns>The accepted name; null if the user leaves without one.</returns>
    public static Task<string?> AskName(this DialogStage stage, string icon, string title, string text, string old, string accept, int maxLength, Func<string, Task<string?>> check, string hint = "", string sound = UiSound.Press) => stage.Ask<string?>(null, answer =>
    {
        var field = Ui.TextField(hint, maxLength);
        field.Text = old;
        var ok = Ui.Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, accept);
        ok.SEName = sound;
        // Room below the field for the reason of a refusal.
        var room = DialogParts.Stack(0, field.Actor, Actor.WithRect("Room", rect => rect.SizeDelta = new(0, 56)));
        var dialog = Ui.Dialog(icon, title, text, room, DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(null)), ok);
        field.Changed += _ =>
        {
            field.SetError(null);
            ok.SetEnable(field.Text.Length > 0);
        };
        ok.SetEnable(field.Text.Length > 0);
        ok.OnReactionComplete = _ => dialog.Run(Check);
        field.Submitted = _ =>
        {
            if (ok.Enabled) dialog.Run(Check);
            else field.Focus();
        };
        // The user can type at once, without pressing the field first.
        dialog.Run(async () =>
        {
            await dialog.Until(dialog.Panel.IsOpen);
            field.Focus();
            field.SelectAll();
        });
        return dialog;

        async Task Check()
        {
            var name = field.Text;
            ok.SetEnable(false);
            string? reason;
            var isLost = false;
            try
            {
                reason = await dialog.Own(check(name));
            }
            catch (ZRAPIConnectionError)
            {
                // Nothing is wrong with the name.
                (reason, isLost) = (GameText.GetText("Label_Tutorial_NoAnswer"), true);
            }
            // Ignore the result if the user has typed another name in the meantime.
            if (field.Text != name) return;
            if (reason == null) answer(name);
            else field.SetError(reason);
            ok.SetEnable(isLost);
        }
    });
}
