/*
 * Tells plain lines, lines with a location and notifications apart.
 */
namespace Vesk.Contract;

public enum CHAT_MESSAGE_TYPE : short
{
    None = 0,
    Message = 1,
    LocationMessage = 2,
    SystemNotification = 256,
}
