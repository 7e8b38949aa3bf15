/*
 * Offers more friend room at the fixed LockerPrice, shown in paid coins. The dialog only displays
 * the price; buying is up to the action of the yes button.
 */
namespace Vesk;

public sealed partial class Dialogs
{
    const int LockerPrice = 100;

    /// <summary>Sells room for more friend players.</summary>
    public void OpenFriendExtensionMessageDialog(string itemName, string message, DialogButton no, DialogButton yes,
        bool bgCloseEnable = false, Action? onClose = null) =>
        Show(Ui.Dialog(Icons.Locker, itemName, message, DialogParts.Price(paid: true, LockerPrice, 96).Line, No(no), Yes(yes)), bgCloseEnable, onClose);
}
