namespace Vesk;

public sealed partial class Dialogs
{
    /// <summary>Tells what became of a request to somebody.</summary>
    /// <param name="level">With its word, such as "LV 12".</param>
    public void OpenFriendRequestMessageDialog(Picture? face, string name, string level, string message, DialogButton close,
        bool bgCloseEnable = false, Action? onClose = null) =>
        Show(Ui.Dialog(Icons.Follow, "", message, DialogParts.Strip(Draw.Face(face), name, level), Yes(close)), bgCloseEnable, onClose);
}
