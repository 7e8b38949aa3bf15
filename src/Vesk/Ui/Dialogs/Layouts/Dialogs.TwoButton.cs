/*
 * Opens a question with two buttons on the Message layer; neither closes it unless its action
 * calls CloseDialog.
 */
namespace Vesk;

public sealed partial class Dialogs
{
    public void OpenTwoButtonMessageDialog(string message, DialogButton no, DialogButton yes,
        bool bgCloseEnable = false, Action? onClose = null, string title = "", string icon = Icons.Help, string outside = UiSound.Back) =>
        Show(Ui.Dialog(icon, title, message, null, No(no), Yes(yes)), bgCloseEnable, onClose, outside: outside);
}
