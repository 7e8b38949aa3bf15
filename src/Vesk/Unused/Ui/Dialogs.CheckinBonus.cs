namespace Vesk;

public sealed partial class Dialogs
{
    /// <summary>Shows what a visit has brought. It has no buttons: close it, or let the user press beside it.</summary>
    public void OpenCheckinBonusMessageDialog(string itemName, Picture? item, bool bgCloseEnable = true, Action? onClose = null)
    {
        var dialog = Ui.PictureDialog(Draw.DialogPitch(), itemName, "");
        var rays = Ui.Picture(null).On(dialog.Head).Pin(Corner.Top, 0, 420, 1300, 1300);
        rays.Actor.Add(new MovingPicture { Picture = rays, Draw = seconds => Draw.Burst(seconds) });
        var tile = Ui.Picture(Draw.Card(48)).On(dialog.Head).Pin(Corner.Top, 0, -78, 304, 304);
        Ui.Picture(item).On(tile).Fill(12, 12, 12, 12);
        dialog.AddClose();
        Show(dialog, bgCloseEnable, onClose);
    }
}
