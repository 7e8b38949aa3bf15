/*
 * Separates leaving by choice from leaving through distance or timeout.
 */
namespace Vesk.Contract;

public enum STADIUM_LEAVE_REASON : short
{
    None = 0,
    UserLeave = 1,
    TooFar = 2,
    Timeout = 3,
}
