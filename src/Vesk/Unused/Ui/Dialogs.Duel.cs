namespace Vesk;

public sealed partial class Dialogs
{
    /// <summary>Asks whether the user wants to take an item into the duel.</summary>
    public void OpenDuelItemConfirmationMessageDialog(DialogItem item, string message, DialogButton no, DialogButton yes,
        bool bgCloseEnable = false, Action? onClose = null)
    {
        var text = $"{TextTags.Literal(item.Description)}\n<b>{message}</b>";
        Show(Ui.ItemDialog(item.Picture, item.Count.Show(), item.Name, text, null, No(no), Yes(yes)), bgCloseEnable, onClose);
    }

    /// <summary>Asks whether the user wants to play a lost duel once more.</summary>
    /// <param name="caption">Stands before the number of tries.</param>
    public void OpenDuelRetryMessageDialog(string message, string caption, int tries, DialogButton no, DialogButton yes,
        bool bgCloseEnable = false, Action? onClose = null) =>
        Show(Ui.Dialog(Icons.Again, "", message, DialogParts.Strip(null, caption, value: tries.Show()), No(no), Yes(yes)), bgCloseEnable, onClose);
}
