/*
 * Names the shape of a no-entry zone, with Circle as the one shape.
 */
namespace Vesk.Contract;

public enum NO_ENTRY_ZONE_TYPE : short
{
    None = 0,
    Circle = 1,
}
