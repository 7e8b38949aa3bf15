/*
 * Describes one avatar for footballers and users alike, with Type telling them apart. Avatars made
 * of parts reuse some of the footballer's fields under second names: FaceModel, TopsTex, ShoesTex
 * and HandTex store nothing themselves but pass through to HeadModel, BodyTex, SpikeTex and
 * GloveTex. Setting one name therefore overwrites the other, and only the first names carry a key.
 */
namespace Vesk.Contract;

/// <summary>What a 3D footballer is made of: names of models and textures, and colours as 0xRRGGBB.</summary>
public partial class AvatarValue
{
    [Key("type")] public AVATAR_TYPE Type { get; set; }
    [Key("gender")] public GENDER_ID Gender { get; set; }
    [Key("head_mdl")] public string? HeadModel { get; set; }
    [Key("tops_mdl")] public string? TopsModel { get; set; }
    [Key("pants_mdl")] public string? PantsModel { get; set; }
    [Key("socks_mdl")] public string? SocksModel { get; set; }

    /// <summary>The uniform's name for footballers, the top texture for users.</summary>
    [Key("tops_tex")] public string? BodyTex { get; set; }

    [Key("spike_tex")] public string? SpikeTex { get; set; }
    [Key("glove_tex")] public string? GloveTex { get; set; }
    [Key("goal_celeb")] public string? GoalCelebration { get; set; }
    [Key("hair_mdl")] public string? HairModel { get; set; }
    [Key("hand_mdl")] public string? HandModel { get; set; }
    [Key("shoes_mdl")] public string? ShoesModel { get; set; }
    [Key("face_tex")] public string? FaceTex { get; set; }
    [Key("brow_tex")] public string? BrowTex { get; set; }
    [Key("eye_tex")] public string? EyeTex { get; set; }
    [Key("mouth_tex")] public string? MouthTex { get; set; }
    [Key("pants_tex")] public string? PantsTex { get; set; }
    /// <summary>
    /// The key is part of the exchanged data, so its spelling has to stay the same on both ends.
    /// </summary>
    [Key("sockes_tex")] public string? SocksTex { get; set; }
    /// <summary>
    /// Packs red, green and blue into one number: 0xFF8000, or 16744448, is red 255, green 128 and
    /// blue 0.
    /// </summary>
    [Key("hair_col")] public int HairColor { get; set; }
    [Key("brow_col")] public int BrowColor { get; set; }
    [Key("eye_col")] public int EyeColor { get; set; }
    [Key("mouth_col")] public int MouthColor { get; set; }
    [Key("skin_col")] public int SkinColor { get; set; }

    // Second names, for avatars made of parts.
    public string? FaceModel { get => HeadModel; set => HeadModel = value; }
    public string? TopsTex { get => BodyTex; set => BodyTex = value; }
    public string? ShoesTex { get => SpikeTex; set => SpikeTex = value; }
    /// <summary>
    /// Can only be set; the value is read back through GloveTex.
    /// </summary>
    public string? HandTex { set => GloveTex = value; }
}
