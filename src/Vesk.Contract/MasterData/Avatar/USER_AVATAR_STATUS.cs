/*
 * Status shared by the avatar's colour and part rows; an unset value is None, not Ok.
 */
namespace Vesk.Contract;

public enum USER_AVATAR_STATUS : short
{
    None = 0,
    Ok = 100,
}
