/*
 * Chooses between a popup, the chat, or neither for a notification.
 */
namespace Vesk.Contract;

public enum NOTIFICATION_POPUP_FLAG : short
{
    None = 0,
    Popup = 1,
    Chat = 2,
}
