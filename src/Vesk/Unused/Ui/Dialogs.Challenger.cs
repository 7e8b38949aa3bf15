namespace Vesk;

public sealed partial class Dialogs
{
    /// <summary>Asks whether the user wants to challenge somebody, and shows what that takes.</summary>
    /// <param name="total">Says what is counted.</param>
    public void OpenChallenagerDialog(string message, string total, int now, int afterwards, DialogButton no, DialogButton yes,
        bool bgCloseEnable = false, Action? onClose = null)
    {
        var (strip, after) = DialogParts.Compare(Draw.Icon(Icons.Ball), total, now);
        after.ShowAfter(afterwards);
        Show(Ui.Dialog(Icons.Podium, "", message, strip, No(no), Yes(yes)), bgCloseEnable, onClose);
    }
}
