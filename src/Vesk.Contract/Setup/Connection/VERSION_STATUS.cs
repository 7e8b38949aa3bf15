/*
 * Grades a client's version, from current to one that must be updated.
 */
namespace Vesk.Contract;

public enum VERSION_STATUS : short
{
    Error = -1,
    CurrentVersion = 0,
    RecommendUpdate = 1,
    NeedUpdate = 2,
}
