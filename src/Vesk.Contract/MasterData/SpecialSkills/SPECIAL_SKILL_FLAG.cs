/*
 * Tells in which game sizes, and by whom, a special skill can be used; the bits combine.
 */
namespace Vesk.Contract;

[Flags]
public enum SPECIAL_SKILL_FLAG : short
{
    None = 0x0,
    Can1vs1 = 0x1,
    Can3vs3 = 0x2,
    Can5vs5 = 0x4,
    Can11vs11 = 0x8,
    CanUseUser = 0x1000,
    CanUsePlayer = 0x2000,
}
