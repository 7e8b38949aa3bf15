/*
 * Tells whether a follow is absent, still applied for, or in force.
 */
namespace Vesk.Contract;

public enum FOLLOW_STATUS : short
{
    None = 0,
    Applying = 1,
    Follow = 100,
}
