/*
 * Holds one row of the UserAvatar1Color table. Type tells what the colour is for, and ColorCode
 * packs three bytes: 0xFF8000 is red 255, green 128, blue 0.
 */
namespace Vesk.Contract;

/// <summary>A colour of the avatar editor, as 0xRRGGBB.</summary>
public partial class MD_UserAvatar1ColorMaster : IMasterDataInterface
{
    [Key("id")] public int ColorId { get; set; }
    [Key("type")] public USER_AVATAR1_COLOR_TYPE Type { get; set; }
    [Key("type_id")] public int TypeId { get; set; }
    [Key("code")] public int ColorCode { get; set; }
    [Key("status")] public USER_AVATAR_STATUS Status { get; set; }
}
