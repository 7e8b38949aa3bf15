/*
 * Opens dialogs with a single button: notices on the Message layer, errors on the Error layer,
 * whose canvas has the highest order.
 */
namespace Vesk;

public sealed partial class Dialogs
{
    /// <summary>
    /// The button only runs its action, which must call CloseDialog itself.
    /// </summary>
    public void OpenOneButtonMessageDialog(string message, DialogButton ok,
        bool bgCloseEnable = false, Action? onClose = null, string title = "", string icon = Icons.Info) =>
        Show(Ui.Dialog(icon, title, message, null, Yes(ok)), bgCloseEnable, onClose);

    /// <summary>Says that something went wrong, in front of all other dialogs.</summary>
    public void OpenOneButtonErrorDialog(string message, DialogButton ok, bool bgCloseEnable = false, Action? onClose = null) =>
        Show(Ui.Dialog(Icons.Whistle, "", message, null, Yes(ok)), bgCloseEnable, onClose, Kind.Error);
}
