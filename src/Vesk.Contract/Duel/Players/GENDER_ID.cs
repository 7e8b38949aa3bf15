/*
 * Gender of a footballer's character, stored as a byte in PlayerCoreBase.
 */
namespace Vesk.Contract;

public enum GENDER_ID : byte
{
    None = 0,
    Male = 1,
    Female = 2,
    Other = 3,
}
