/*
 * Tells which bodies an avatar part fits; the bits combine, so both together are 3.
 */
namespace Vesk.Contract;

[Flags]
public enum USER_AVATAR1_USEABLE_FLAG
{
    None = 0,
    Male = 1,
    Female = 2,
}
