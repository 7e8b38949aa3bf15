namespace Vesk;

public sealed partial class Dialogs
{
    /// <summary>Lets the user write another name.</summary>
    /// <param name="onYes">Called with the text in the field.</param>
    public void OpenUserNameChangeMessageDialog(string title, string defaultName, DialogButton no, string yes, Action<string>? onYes,
        bool bgCloseEnable = false, Action? onClose = null)
    {
        var field = Ui.TextField();
        field.Text = defaultName;
        var dialog = Ui.Dialog(Icons.Edit, title, "", field.Actor, No(no), Yes(new(yes, () => onYes?.Invoke(field.Text))));
        Show(dialog, bgCloseEnable, onClose);
    }
}
