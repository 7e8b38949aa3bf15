/*
 * Carries a choice of avatar in both directions: the tutorial returns it in
 * UserAvatarIDValueResponse, and takes it to check or set an avatar, answering with the models,
 * textures and colours.
 */
namespace Vesk.Contract;

/// <summary>A user's choice of avatar parts and colours, by their ids in the master tables.</summary>
public partial class UserAvatarIDValue
{
    [Key("type")] public AVATAR_TYPE Type { get; set; }
    [Key("gender")] public GENDER_ID Gender { get; set; }
    [Key("hair_id")] public int HairID { get; set; }
    [Key("face_id")] public int FaceID { get; set; }
    [Key("eye_id")] public int EyeID { get; set; }
    [Key("mouth_id")] public int MouthID { get; set; }
    [Key("hands_id")] public int HandID { get; set; }
    [Key("tops_id")] public int TopsID { get; set; }
    [Key("pants_id")] public int PantsID { get; set; }
    [Key("socks_id")] public int SocksID { get; set; }
    [Key("shoes_id")] public int ShoesID { get; set; }
    /// <summary>
    /// Shares its key with HairColor in AvatarValue, but there the number is a colour and here an
    /// id. The same holds for the other four colours, so the two must not be copied across.
    /// </summary>
    [Key("hair_col")] public int HairColorID { get; set; }
    [Key("brow_col")] public int BrowColorID { get; set; }
    [Key("eye_col")] public int EyeColorID { get; set; }
    [Key("mouth_col")] public int MouthColorID { get; set; }
    [Key("skin_col")] public int SkinColorID { get; set; }
}
