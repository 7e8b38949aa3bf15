namespace Vesk;

public sealed partial class Dialogs
{
    /// <summary>Asks something about a stadium.</summary>
    public void OpenStadiumTwoButtonMessageDialog(string stadium, string message, DialogButton no, DialogButton yes,
        bool bgCloseEnable = false, Action? onClose = null) =>
        Show(Ui.Dialog(Icons.Stadium, stadium, message, null, No(no), Yes(yes)), bgCloseEnable, onClose);
}
