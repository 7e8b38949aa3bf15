/*
 * Tells which feature an avatar colour is for: one value, not bits.
 */
namespace Vesk.Contract;

public enum USER_AVATAR1_COLOR_TYPE : short
{
    None = 0,
    HairColor = 1,
    BrowColor = 2,
    EyeColor = 3,
    MouthColor = 4,
    SkinColor = 5,
}
