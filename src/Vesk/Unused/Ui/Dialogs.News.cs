namespace Vesk;

public sealed partial class Dialogs
{
    /// <summary>A piece of news that leads further when it is pressed. It can always be closed.</summary>
    public void OpenMessageNewsDialog(string message, Action? onMessageClick, Action? onClose = null)
    {
        var more = Ui.Button<SimplePressButton>(ButtonKind.Primary, ButtonSize.Large, GameText.GetText("Label_News_Read"));
        var dialog = Ui.Dialog(Icons.News, "", message, null, Answer(more, onMessageClick));
        dialog.AddClose();
        Show(dialog, bgCloseEnable: true, onClose, Kind.News);
    }
}
