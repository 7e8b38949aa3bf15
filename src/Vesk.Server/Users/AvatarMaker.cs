/*
 * Checks an avatar choice against the master data and resolves its ids into model names, texture
 * names and colour codes. Make passes one AvatarValue through Dress, Colour and Face; the first id
 * that fails throws a Refusal, so a half-made avatar is never returned. Face has to come after
 * Dress, because its texture names begin with the FaceModel set there. FirstChoice works on the
 * other side and picks ids that can be given to Make.
 */
namespace Vesk.Server;

/// <summary>Turns a user's choice of parts and colours into the names of models and textures.</summary>
sealed class AvatarMaker(MasterData master)
{
    /// <summary>
    /// The part worn if HandID is 0. The master data must have it as a HandsType part for both
    /// genders, or such choices are refused with HandIdIsInvalid.
    /// </summary>
    const int BareHands = 6001;

    /// <summary>The first of everything that fits the gender, for users who have not chosen.</summary>
    public UserAvatarIDValue FirstChoice(GENDER_ID gender)
    {
        // Follows the order of the table, and throws InvalidOperationException if no row of this
        // type fits the gender.
        int Part(USER_AVATAR1_PARTS_TYPE type) => master.AvatarParts.Rows.First(row => row.Type == type && Fits(row, gender)).PartsId;
        int Colour(USER_AVATAR1_COLOR_TYPE type) => master.AvatarColours.Rows.First(row => row.Type == type).ColorId;
        // HandID and BrowColorID are not chosen: at 0, Make uses bare hands and the colour of the
        // hair.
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
            ShoesID = Part(USER_AVATAR1_PARTS_TYPE.ShoesType),
            HairColorID = Colour(USER_AVATAR1_COLOR_TYPE.HairColor),
            EyeColorID = Colour(USER_AVATAR1_COLOR_TYPE.EyeColor),
            MouthColorID = Colour(USER_AVATAR1_COLOR_TYPE.MouthColor),
            SkinColorID = Colour(USER_AVATAR1_COLOR_TYPE.SkinColor),
        };
    }

    /// <summary>Refuses parts that don't exist or don't fit, each with its own reason.</summary>
    public AvatarValue Make(AVATAR_TYPE type, UserAvatarIDValue choice)
    {
        if (type != AVATAR_TYPE.User_V1) throw new Refusal(ERROR_CODE.AvatarTypeIsInvalid);
        // Has to precede the rest, since the code below treats every gender other than Male as
        // Female.
        if (choice.Gender is not (GENDER_ID.Male or GENDER_ID.Female)) throw new Refusal(ERROR_CODE.GenderIsInvalid);

        var avatar = new AvatarValue { Type = type, Gender = choice.Gender };
        Dress(avatar, choice);
        Colour(avatar, choice);
        Face(avatar, choice);
        return avatar;
    }

    /// <summary>
    /// A row can carry both flags and then fits either gender.
    /// </summary>
    static bool Fits(MD_UserAvatar1PartsMaster row, GENDER_ID gender) =>
        row.Useable.HasFlag(gender == GENDER_ID.Male ? USER_AVATAR1_USEABLE_FLAG.Male : USER_AVATAR1_USEABLE_FLAG.Female);

    void Dress(AvatarValue avatar, UserAvatarIDValue choice)
    {
        UserAvatar1ResourceValue Part(int id, USER_AVATAR1_PARTS_TYPE type, ERROR_CODE fault)
        {
            var row = FindPart(id, type, choice.Gender, fault);
            // A row may be marked as usable for the gender and still have no resource for it,
            // which is refused with the same reason.
            return (choice.Gender == GENDER_ID.Male ? row.MaleResource : row.FemaleRespource) ?? throw new Refusal(fault);
        }

        // For example, 0 becomes 6001, while any other id is kept and must pass the same checks as
        // the other parts.
        var hands = choice.HandID == 0 ? BareHands : choice.HandID;
        avatar.HairModel = Part(choice.HairID, USER_AVATAR1_PARTS_TYPE.HairType, ERROR_CODE.HairPartsIsNullOrInvalid).Model;
        avatar.FaceModel = Part(choice.FaceID, USER_AVATAR1_PARTS_TYPE.FaceType, ERROR_CODE.FacePartsIsNullOrInvalid).Model;
        avatar.HandModel = Part(hands, USER_AVATAR1_PARTS_TYPE.HandsType, ERROR_CODE.HandIdIsInvalid).Model;
        // Clothes bring their own texture along with the model; the textures of the face are put
        // together in Face.
        var tops = Part(choice.TopsID, USER_AVATAR1_PARTS_TYPE.TopsType, ERROR_CODE.TopsPartsIsNullOrInvalid);
        (avatar.TopsModel, avatar.TopsTex) = (tops.Model, tops.Texture);
        var pants = Part(choice.PantsID, USER_AVATAR1_PARTS_TYPE.PantsType, ERROR_CODE.PantsPartsIsNullOrInvalid);
        (avatar.PantsModel, avatar.PantsTex) = (pants.Model, pants.Texture);
        var socks = Part(choice.SocksID, USER_AVATAR1_PARTS_TYPE.SocksType, ERROR_CODE.SocksPartsIsNullOrInvalid);
        (avatar.SocksModel, avatar.SocksTex) = (socks.Model, socks.Texture);
        var shoes = Part(choice.ShoesID, USER_AVATAR1_PARTS_TYPE.ShoesType, ERROR_CODE.ShoesPartsIsNullOrInvalid);
        (avatar.ShoesModel, avatar.ShoesTex) = (shoes.Model, shoes.Texture);
    }

    void Colour(AvatarValue avatar, UserAvatarIDValue choice)
    {
        // The id must exist and be of the right type: the id of an eye colour given as HairColorID
        // is refused with HairColorIsNullOrInvalid.
        int Code(int id, USER_AVATAR1_COLOR_TYPE type, ERROR_CODE fault) =>
            master.AvatarColours.Find(id) is { } row && row.Type == type ? row.ColorCode : throw new Refusal(fault);

        avatar.HairColor = Code(choice.HairColorID, USER_AVATAR1_COLOR_TYPE.HairColor, ERROR_CODE.HairColorIsNullOrInvalid);
        avatar.EyeColor = Code(choice.EyeColorID, USER_AVATAR1_COLOR_TYPE.EyeColor, ERROR_CODE.EyeColorIsNullOrInvalid);
        avatar.MouthColor = Code(choice.MouthColorID, USER_AVATAR1_COLOR_TYPE.MouthColor, ERROR_CODE.MouthColorIsNullOrInvalid);
        avatar.SkinColor = Code(choice.SkinColorID, USER_AVATAR1_COLOR_TYPE.SkinColor, ERROR_CODE.SkinColorIsNullOrInvalid);
        // Without a choice of their own, brows take the code already found for the hair, so
        // HairColor must be set before this.
        avatar.BrowColor = choice.BrowColorID == 0
            ? avatar.HairColor
            : Code(choice.BrowColorID, USER_AVATAR1_COLOR_TYPE.BrowColor, ERROR_CODE.BrowColorIdIsInvalid);
    }

    /// <summary>The face has one texture for each combination of eyes and mouth.</summary>
    void Face(AvatarValue avatar, UserAvatarIDValue choice)
    {
        // The names use the row's TypeId, not the id that the user chose.
        var eyes = FindPart(choice.EyeID, USER_AVATAR1_PARTS_TYPE.EyeType, choice.Gender, ERROR_CODE.EyePartsIsNullOrInvalid).TypeId;
        var mouth = FindPart(choice.MouthID, USER_AVATAR1_PARTS_TYPE.MouthType, choice.Gender, ERROR_CODE.MouthPartsIsNullOrInvalid).TypeId;
        // D2 pads to two digits: with a FaceModel of "F", eyes 3 and mouth 12, this gives
        // F_A03B12_Face, and the lines below give F_A03_Brow, F_A03_Eye and F_B12_Mouth. These
        // strings must match the names of existing textures, which isn't checked here.
        avatar.FaceTex = $"{avatar.FaceModel}_A{eyes:D2}B{mouth:D2}_Face";
        avatar.BrowTex = $"{avatar.FaceModel}_A{eyes:D2}_Brow";
        avatar.EyeTex = $"{avatar.FaceModel}_A{eyes:D2}_Eye";
        avatar.MouthTex = $"{avatar.FaceModel}_B{mouth:D2}_Mouth";
    }

    /// <summary>
    /// An unknown id, a part of another type and one for the other gender all end in the same
    /// refusal, with the reason that the caller passes in.
    /// </summary>
    MD_UserAvatar1PartsMaster FindPart(int id, USER_AVATAR1_PARTS_TYPE type, GENDER_ID gender, ERROR_CODE fault) =>
        master.AvatarParts.Find(id) is { } row && row.Type == type && Fits(row, gender) ? row : throw new Refusal(fault);
}
