namespace Vesk;

public sealed partial class Dialogs
{
    /// <summary>Tells something that an item has to do with.</summary>
    public void OpenOneButtonImageMessageDialog(DialogItem item, string message, DialogButton ok,
        bool bgCloseEnable = false, Action? onClose = null) =>
        Show(Ui.Dialog(Icons.Bag, "", message, StripOf(item), Yes(ok)), bgCloseEnable, onClose);

    /// <summary>Asks something that an item has to do with; it can also be thrown away.</summary>
    public void OpenTwoButtonImageMessageDialog(DialogItem item, Action? onDelete, string message, DialogButton no, DialogButton yes,
        bool bgCloseEnable = false, Action? onClose = null)
    {
        var delete = Answer(Ui.RoundButton<SimplePressButton>(Icons.Trash, size: 96), onDelete);
        Show(Ui.Dialog(Icons.Bag, "", message, StripOf(item, delete), No(no), Yes(yes)), bgCloseEnable, onClose);
    }

    static Actor StripOf(DialogItem item, Component? button = null) => DialogParts.Strip(item.Picture, item.Name, value: $"×{item.Count.Show()}", button: button);
}
