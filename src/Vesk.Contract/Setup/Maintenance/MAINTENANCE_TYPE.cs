/*
 * Tells the kind of maintenance, with None as the default value 0.
 */
namespace Vesk.Contract;

public enum MAINTENANCE_TYPE : short
{
    Closing = -100,
    None = 0,
    Normal = 1,
    Emergency = 100,
}
