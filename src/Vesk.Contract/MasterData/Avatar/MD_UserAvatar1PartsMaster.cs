/*
 * Holds one row of the UserAvatar1Parts table, a piece of the avatar. It has a separate look for
 * each body, and either may be null.
 */
namespace Vesk.Contract;

public partial class MD_UserAvatar1PartsMaster : IMasterDataInterface
{
    [Key("id")] public int PartsId { get; set; }
    [Key("type")] public USER_AVATAR1_PARTS_TYPE Type { get; set; }
    [Key("type_id")] public int TypeId { get; set; }
    /// <summary>
    /// Both bits can be set: 3 is Male and Female together.
    /// </summary>
    [Key("useable")] public USER_AVATAR1_USEABLE_FLAG Useable { get; set; }
    [Key("names")] public LanguageStringValue? Names { get; set; }
    [Key("m_res")] public UserAvatar1ResourceValue? MaleResource { get; set; }
    [Key("f_res")] public UserAvatar1ResourceValue? FemaleRespource { get; set; }
    [Key("status")] public USER_AVATAR_STATUS Status { get; set; }
}
