namespace Vesk;

public sealed partial class Dialogs
{
    /// <summary>Asks whether the user wants to keep the new clothes on.</summary>
    public void OpenAvatarChangeMessageDialog(string message, DialogButton no, DialogButton yes,
        bool bgCloseEnable = false, Action? onClose = null) =>
        Show(Ui.Dialog(Icons.Shirt, "", message, null, No(no), Yes(yes)), bgCloseEnable, onClose);
}
