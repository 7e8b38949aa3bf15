/*
 * Opens dialogs about one item, with its picture, count and name. Show wires them and opens them
 * on the Message layer.
 */
namespace Vesk;

public sealed partial class Dialogs
{
    /// <summary>
    /// Only this description goes through TextTags.Literal; the message below is passed as it is,
    /// so its tags take effect.
    /// </summary>
    public void OpenItemOneButtonMessageDialog(DialogItem item, DialogButton ok, bool bgCloseEnable = false, Action? onClose = null) =>
        Show(Ui.ItemDialog(item.Picture, item.Count.Show(), item.Name, TextTags.Literal(item.Description), null, Yes(ok)), bgCloseEnable, onClose);

    /// <summary>Asks what to do with an item.</summary>
    /// <param name="onDelete">Without it the item can't be thrown away.</param>
    public void OpenItemTwoButtonMessageDialog(DialogItem item, string message, Action? onDelete, DialogButton no, DialogButton yes,
        bool bgCloseEnable = false, Action? onClose = null)
    {
        var delete = Ui.Button<SimplePressButton>(ButtonKind.Row, ButtonSize.Medium, GameText.GetText("Label_Items_Discard"), Icons.Trash);
        // A null onDelete only hides the button; Answer accepts null too.
        delete.Actor.ActiveSelf = onDelete != null;
        Show(Ui.ItemDialog(item.Picture, item.Count.Show(), item.Name, message, Answer(delete, onDelete).Actor, No(no), Yes(yes)), bgCloseEnable, onClose);
    }
}
