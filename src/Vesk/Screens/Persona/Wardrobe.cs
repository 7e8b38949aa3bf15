/*
 * Turns the avatar tables into lists to choose from, and the chosen IDs into models, textures and
 * colours. A look starts in FirstLook, is changed step by step through With, which returns a new
 * look each time, and ends in ToAvatar, which looks every ID up again for the look's gender. An ID
 * of 0 stands for nothing chosen or found. The master tables must be loaded before lists, first
 * look or avatar are asked for; PartOf, ColorOf and With work on the look alone.
 */
namespace Vesk;

/// <summary>
/// What a user's figure can be made of, and how it then looks. The choice is a <see cref="UserAvatarIDValue"/>, which is what the
/// server stores.
/// </summary>
public static class Wardrobe
{
    /// <summary>
    /// The ! only quiets the compiler: without a loaded instance, the first table read throws a
    /// NullReferenceException.
    /// </summary>
    static MasterDataManager Tables => MasterDataManager.Instance!;

    /// <summary>
    /// Keeps the order of the table, which matters because FirstLook picks its parts by their place
    /// in this list.
    /// </summary>
    public static IReadOnlyList<MD_UserAvatar1PartsMaster> PartsFor(GENDER_ID gender, USER_AVATAR1_PARTS_TYPE type)
    {
        // Useable is a set of flags, so a part that carries both is listed for either gender.
        var flag = gender == GENDER_ID.Male ? USER_AVATAR1_USEABLE_FLAG.Male : USER_AVATAR1_USEABLE_FLAG.Female;
        return [.. Tables.AvatarPartsMasterList.Where(part => part.Type == type && part.Useable.HasFlag(flag))];
    }

    /// <summary>
    /// Colours aren't filtered by gender, so both bodies choose from the same list.
    /// </summary>
    public static IReadOnlyList<MD_UserAvatar1ColorMaster> Colors(USER_AVATAR1_COLOR_TYPE type) =>
        [.. Tables.AvatarColorMasterList.Where(color => color.Type == type)];

    /// <summary>How the part looks on this body; null if it doesn't fit.</summary>
    public static UserAvatar1ResourceValue? On(this MD_UserAvatar1PartsMaster? part, GENDER_ID gender) =>
        gender == GENDER_ID.Male ? part?.MaleResource : part?.FemaleRespource;

    /// <summary>The look everybody starts with.</summary>
    public static UserAvatarIDValue FirstLook(GENDER_ID gender)
    {
        // Hands and brow colour aren't chosen here. ToAvatar gives the brows the hair's colour as
        // long as BrowColorID is 0.
        return new()
        {
            Type = AVATAR_TYPE.User_V1,
            Gender = gender,
            HairID = Part(USER_AVATAR1_PARTS_TYPE.HairType),
            FaceID = Part(USER_AVATAR1_PARTS_TYPE.FaceType),
            EyeID = Part(USER_AVATAR1_PARTS_TYPE.EyeType),
            MouthID = Part(USER_AVATAR1_PARTS_TYPE.MouthType),
            TopsID = Part(USER_AVATAR1_PARTS_TYPE.TopsType),
            PantsID = Part(USER_AVATAR1_PARTS_TYPE.PantsType),
            SocksID = Part(USER_AVATAR1_PARTS_TYPE.SocksType),
            ShoesID = Part(USER_AVATAR1_PARTS_TYPE.ShoesType, 2),
            HairColorID = Color(USER_AVATAR1_COLOR_TYPE.HairColor, 2),
            EyeColorID = Color(USER_AVATAR1_COLOR_TYPE.EyeColor, 2),
            MouthColorID = Color(USER_AVATAR1_COLOR_TYPE.MouthColor, 2),
            SkinColorID = Color(USER_AVATAR1_COLOR_TYPE.SkinColor)
        };

        // Places count from 0, so 2 asks for the third entry. With two entries At falls back to
        // the second, and with none the ID becomes 0.
        int Part(USER_AVATAR1_PARTS_TYPE type, int place = 0) => At(PartsFor(gender, type), place)?.PartsId ?? 0;

        int Color(USER_AVATAR1_COLOR_TYPE type, int place = 0) => At(Colors(type), place)?.ColorId ?? 0;
    }

    /// <summary>
    /// A 0 can mean an empty place as well as a type without a case, so callers can't tell the two
    /// apart.
    /// </summary>
    public static int PartOf(this UserAvatarIDValue look, USER_AVATAR1_PARTS_TYPE type) => type switch
    {
        USER_AVATAR1_PARTS_TYPE.HairType => look.HairID,
        USER_AVATAR1_PARTS_TYPE.FaceType => look.FaceID,
        USER_AVATAR1_PARTS_TYPE.EyeType => look.EyeID,
        USER_AVATAR1_PARTS_TYPE.MouthType => look.MouthID,
        USER_AVATAR1_PARTS_TYPE.HandsType => look.HandID,
        USER_AVATAR1_PARTS_TYPE.TopsType => look.TopsID,
        USER_AVATAR1_PARTS_TYPE.PantsType => look.PantsID,
        USER_AVATAR1_PARTS_TYPE.SocksType => look.SocksID,
        USER_AVATAR1_PARTS_TYPE.ShoesType => look.ShoesID,
        _ => 0
    };

    /// <summary>
    /// Reads the same three colours that With can change; other types, MouthColor among them, give
    /// 0.
    /// </summary>
    public static int ColorOf(this UserAvatarIDValue look, USER_AVATAR1_COLOR_TYPE type) => type switch
    {
        USER_AVATAR1_COLOR_TYPE.HairColor => look.HairColorID,
        USER_AVATAR1_COLOR_TYPE.EyeColor => look.EyeColorID,
        USER_AVATAR1_COLOR_TYPE.SkinColor => look.SkinColorID,
        _ => 0
    };

    /// <summary>The same figure with another part.</summary>
    public static UserAvatarIDValue With(this UserAvatarIDValue look, MD_UserAvatar1PartsMaster part)
    {
        // Changes a copy, so a caller can keep the old look to compare or go back to. A type
        // without a case returns the copy unchanged.
        look = look.Copy();
        switch (part.Type)
        {
            case USER_AVATAR1_PARTS_TYPE.HairType: look.HairID = part.PartsId; break;
            case USER_AVATAR1_PARTS_TYPE.FaceType: look.FaceID = part.PartsId; break;
            case USER_AVATAR1_PARTS_TYPE.EyeType: look.EyeID = part.PartsId; break;
            case USER_AVATAR1_PARTS_TYPE.MouthType: look.MouthID = part.PartsId; break;
            case USER_AVATAR1_PARTS_TYPE.HandsType: look.HandID = part.PartsId; break;
            case USER_AVATAR1_PARTS_TYPE.TopsType: look.TopsID = part.PartsId; break;
            case USER_AVATAR1_PARTS_TYPE.PantsType: look.PantsID = part.PartsId; break;
            case USER_AVATAR1_PARTS_TYPE.SocksType: look.SocksID = part.PartsId; break;
            case USER_AVATAR1_PARTS_TYPE.ShoesType: look.ShoesID = part.PartsId; break;
        }
        return look;
    }

    /// <summary>The same figure in another colour.</summary>
    public static UserAvatarIDValue With(this UserAvatarIDValue look, MD_UserAvatar1ColorMaster color)
    {
        // Only the one ID changes, yet a new hair colour also shows in the brows while BrowColorID
        // is 0.
        look = look.Copy();
        switch (color.Type)
        {
            case USER_AVATAR1_COLOR_TYPE.HairColor: look.HairColorID = color.ColorId; break;
            case USER_AVATAR1_COLOR_TYPE.EyeColor: look.EyeColorID = color.ColorId; break;
            case USER_AVATAR1_COLOR_TYPE.SkinColor: look.SkinColorID = color.ColorId; break;
        }
        return look;
    }

    /// <summary>
    /// Lists each ID by hand: one that is added to the look but not here would be lost at the next
    /// With.
    /// </summary>
    static UserAvatarIDValue Copy(this UserAvatarIDValue look) => new()
    {
        Type = look.Type,
        Gender = look.Gender,
        HairID = look.HairID,
        FaceID = look.FaceID,
        EyeID = look.EyeID,
        MouthID = look.MouthID,
        HandID = look.HandID,
        TopsID = look.TopsID,
        PantsID = look.PantsID,
        SocksID = look.SocksID,
        ShoesID = look.ShoesID,
        HairColorID = look.HairColorID,
        BrowColorID = look.BrowColorID,
        EyeColorID = look.EyeColorID,
        MouthColorID = look.MouthColorID,
        SkinColorID = look.SkinColorID
    };

    /// <summary>The figure as the server will make it. Parts missing from the tables are left out.</summary>
    public static AvatarValue ToAvatar(this UserAvatarIDValue look)
    {
        // The face's model name is also the start of the four texture names below, so face, eyes
        // and mouth together decide which textures are asked for.
        var face = Part(look.FaceID)?.Model;
        // Texture names use the part's TypeId, not its PartsId, padded to two digits: eyes of type
        // 3 and a mouth of type 12 give a face texture ending in "_A03B12_Face". A part missing
        // from the table counts as type 1.
        var (eyes, mouth) = (Tables.GetAvatarPartsMaster(look.EyeID)?.TypeId ?? 1, Tables.GetAvatarPartsMaster(look.MouthID)?.TypeId ?? 1);
        var (tops, pants, socks, shoes) = (Part(look.TopsID), Part(look.PantsID), Part(look.SocksID), Part(look.ShoesID));
        var hair = Color(look.HairColorID);
        return new()
        {
            Type = look.Type,
            Gender = look.Gender,
            HairModel = Part(look.HairID)?.Model,
            FaceModel = face,
            HandModel = Part(look.HandID)?.Model,
            TopsModel = tops?.Model,
            TopsTex = tops?.Texture,
            PantsModel = pants?.Model,
            PantsTex = pants?.Texture,
            SocksModel = socks?.Model,
            SocksTex = socks?.Texture,
            ShoesModel = shoes?.Model,
            ShoesTex = shoes?.Texture,
            FaceTex = $"{face}_A{eyes:D2}B{mouth:D2}_Face",
            BrowTex = $"{face}_A{eyes:D2}_Brow",
            EyeTex = $"{face}_A{eyes:D2}_Eye",
            MouthTex = $"{face}_B{mouth:D2}_Mouth",
            HairColor = hair,
            BrowColor = look.BrowColorID == 0 ? hair : Color(look.BrowColorID),
            EyeColor = Color(look.EyeColorID),
            MouthColor = Color(look.MouthColorID),
            SkinColor = Color(look.SkinColorID)
        };

        // Null if the ID is unknown or the part has no resource for this gender; the model and
        // texture taken from it then stay null as well.
        UserAvatar1ResourceValue? Part(int id) => Tables.GetAvatarPartsMaster(id).On(look.Gender);

        static int Color(int id) => Tables.GetAvatarColorMaster(id)?.ColorCode ?? 0;
    }

    /// <summary>The last entry if there are fewer.</summary>
    static T? At<T>(IReadOnlyList<T> list, int place) => list.Count == 0 ? default : list[Math.Min(place, list.Count - 1)];
}
