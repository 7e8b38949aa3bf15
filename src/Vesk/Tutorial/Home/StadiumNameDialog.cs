/*
 * Asks for a name until one is accepted or the player cancels. Each round waits for an answer, has
 * findFault check the text and, if there is a fault, shows it at the field and waits again.
 */
namespace Vesk.Tutorial;

/// <summary>What the player's own stadium shall be called.</summary>
static class StadiumNameDialog
{
    /// <param name="findFault">Why it can't be called so, or null.</param>
    /// <returns>Null if he changed his mind.</returns>
    public static async Task<string?> Ask(Component owner, Canvas canvas, Func<string, Task<string?>> findFault)
    {
        var answer = new TaskCompletionSource<bool>();
        var input = Ui.TextField();
        var room = Actor.WithRect("Input", rect => rect.SizeDelta = new(DialogParts.Width, 172));
        input.On(room).Across(4, 110, 0);
        // A refusal concerns the old text, so typing clears it.
        input.Changed += _ => input.Refuse(null);
        input.Submitted += _ => answer.TrySetResult(true);
        var dialog = Ui.Dialog(Icons.Stadium, GameText.GetText("Label_Home_NameTitle"), "", room,
            DialogStage.Button(ButtonKind.Secondary, GameText.GetText("Cancel"), () => answer.TrySetResult(false)),
            DialogStage.Button(ButtonKind.Primary, GameText.GetText("OK"), () => answer.TrySetResult(true)));
        dialog.On(canvas).Open();
        input.Focus();
        try
        {
            while (await owner.Own(answer.Task))
            {
                if (await findFault(input.Text) is not { } fault) return input.Text;
                // A completed source can't be used again. The handlers capture the variable, not
                // the source, so they complete the new one; presses during the check meet the old
                // one and are dropped.
                answer = new();
                input.Refuse(fault);
            }
            return null;
        }
        finally
        {
            // This also runs if waiting or checking throws, when the dialog may already be gone.
            if (dialog.IsAlive())
            {
                await dialog.Close();
                dialog.Actor.Destroy();
            }
        }
    }
}
