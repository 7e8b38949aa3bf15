/*
 * Names the channels of the chat; the popup kinds are numbered from 100, apart from the others.
 */
namespace Vesk.Contract;

public enum CHAT_TYPE : short
{
    None = 0,
    HomeStadiumChat = 1,
    SupportTeamChat = 2,
    SystemNotification = 3,
    PopupNotification = 100,
    HomeStadiumPopupNotification = 101,
    SupportTeamPopupNotification = 102,
}
