namespace Vesk;

public static class NameDialog
{
    /// <summary>Why the server doesn't take a name, for whoever has written it; null if it does.</summary>
    public static string? ReasonOf(APIResponse? answer) => answer is { Ok: true } ? null : Refusal.Of(answer);

    /// <summary>Lets the user write a name, until the server likes it.</summary>
    /// <param name="old">Stands there at first.</param>
    /// <param name="check">Tells why a name can't be had, or null if it can.</param>
    /// <param name="sound">Of the button that takes it.</param>
    /// <returns>The name that was checked; null if he leaves it.</returns>
    public static Task<string?> AskName(this DialogStage stage, string icon, string title, string text, string old, string accept, int maxLength, Func<string, Task<string?>> check, string hint = "", string sound = UiSound.Press) => stage.Ask<string?>(null, answer =>
    {
        var field = Ui.TextField(hint, maxLength);
        field.Text = old;
        var ok = Ui.Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, accept);
        ok.SEName = sound;
        // The reason for a no stands below the field.
        var room = DialogParts.Stack(0, field.Actor, Actor.WithRect("Room", rect => rect.SizeDelta = new(0, 56)));
        var dialog = Ui.Dialog(icon, title, text, room, DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Word_Return"), () => answer(null)), ok);
        field.Changed += _ =>
        {
            field.Refuse(null);
            ok.SetEnable(field.Text.Length > 0);
        };
        ok.SetEnable(field.Text.Length > 0);
        ok.OnReactionComplete = _ => dialog.Run(Check);
        field.Submitted = _ =>
        {
            if (ok.Enabled) dialog.Run(Check);
            else field.Focus();
        };
        // Whoever writes needn't press into the field first.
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
            // What he has written meanwhile is another name.
            if (field.Text != name) return;
            if (reason == null) answer(name);
            else field.Refuse(reason);
            ok.SetEnable(isLost);
        }
    });
}
