/*
 * Selects the size of a thumbnail, each size having its own bit.
 */
namespace Vesk.Contract;

public enum USER_THUMBNAIL_FLAG : int
{
    None = 0,
    Img256x256 = 1,
    Img128x256 = 2,
}
