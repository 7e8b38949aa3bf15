/*
 * Tells which kind of piece an avatar part is. The numbering is separate from
 * USER_AVATAR1_COLOR_TYPE: 2 is FaceType here but BrowColor there.
 */
namespace Vesk.Contract;

public enum USER_AVATAR1_PARTS_TYPE : short
{
    None = 0,
    HairType = 1,
    FaceType = 2,
    BrowType = 3,
    EyeType = 4,
    MouthType = 5,
    HandsType = 6,
    TopsType = 7,
    PantsType = 8,
    SocksType = 9,
    ShoesType = 10,
}
