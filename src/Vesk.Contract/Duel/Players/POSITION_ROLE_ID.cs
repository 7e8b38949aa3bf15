/*
 * Roles that group the values of POSITION_ID: 1 to 4 are FW, 5 to 9 MF, 10 to 14 DF and 15 GK.
 */
namespace Vesk.Contract;

public enum POSITION_ROLE_ID : short
{
    None = 0,
    FW = 1,
    MF = 2,
    DF = 3,
    GK = 4,
    /// <summary>
    /// An alias of the highest role, so it must move if a role is added after GK.
    /// </summary>
    MAX = GK,
}
