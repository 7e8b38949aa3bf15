/*
 * Sorts emblems into kinds, each with a fixed short value.
 */
namespace Vesk.Contract;

public enum EMBLEM_TYPE : short
{
    None = 0,
    Normal = 1,
    Area = 100,
}
