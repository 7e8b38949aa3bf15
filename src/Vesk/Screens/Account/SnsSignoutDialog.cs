/*
 * Leads through two dialogs: Open shows the linked account, Confirm asks again, and only its
 * second button reaches SignOut. Returning from Confirm goes back to Open, which reads the account
 * anew.
 */
namespace Vesk;

/// <summary>Shows which account the user is linked with, and signs them out if they confirm.</summary>
public static class SnsSignoutDialog
{
    public static void Open()
    {
        var account = $"<b>{AccountNames.NameOf(SystemSetting.AuthorizedSns)}</b>";
        Ask(account, new(SystemText.GetText("Close"), Close), new(GameText.GetText("Label_Options_SignOut"), Confirm, IsDanger: true, Sound: UiSound.Press));
    }

    static void Confirm() => Ask(GameText.GetText("Label_Options_SignOutText"),
        new(GameText.GetText("Word_Return"), Open),
        new(GameText.GetText("Label_Options_SignOut"), () => Dialogs.Instance?.CloseDialog(onComplete: SignOut), IsDanger: true, Sound: UiSound.Press));

    /// <summary>
    /// Both steps share the title, the icon and closing by the background. Without a Dialogs
    /// instance nothing is shown.
    /// </summary>
    static void Ask(string text, DialogButton no, DialogButton yes) =>
        Dialogs.Instance?.OpenTwoButtonMessageDialog(text, no, yes, bgCloseEnable: true, title: GameText.GetText("Label_Options_LinkedAccount"), icon: Icons.Lock);

    static void Close() => Dialogs.Instance?.CloseDialog();

    /// <summary>
    /// Runs when the dialog has closed. The user is reset before the reboot, so that the game
    /// starts again without the old sign-in.
    /// </summary>
    static void SignOut()
    {
        SystemSetting.ResetUser();
        SystemBuilder.ForceReboot();
    }
}
