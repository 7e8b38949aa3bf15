/*
 * Draws the icon of an avatar part by dressing an otherwise plain avatar in it and taking its
 * portrait. The names come from the master data, read once on construction; Icon looks one up,
 * Wear puts the part on, and View picks the section of the body to show. Portraits.Take then
 * paints the PNG or gets it from the cache.
 */
using Kiln;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>Shows each piece that an avatar can be made of on somebody who wears it.</summary>
sealed class AvatarIcons(GameData data)
{
    const int Size = 256;
    const int Brown = 0x5A3822;

    /// <summary>
    /// A part gives up to two entries, male first. Where an icon occurs twice the first entry
    /// stays, so one that both genders of a part share is shown on a man; without DistinctBy,
    /// ToDictionary would throw.
    /// </summary>
    readonly Dictionary<string, (MD_UserAvatar1PartsMaster Part, GENDER_ID Gender)> parts = data.Read<MD_UserAvatar1PartsMaster[]>("master/userAvatar1Parts.json")
        .SelectMany(part => new[] { (part.MaleResource?.Icon, part, GENDER_ID.Male), (part.FemaleRespource?.Icon, part, GENDER_ID.Female) })
        .Where(entry => entry.Icon != null)
        .DistinctBy(entry => entry.Icon)
        .ToDictionary(entry => entry.Icon!, entry => (entry.part, entry.Item3));

    public IEnumerable<string> Names => parts.Keys;

    public Picture? Icon(string name)
    {
        if (!parts.TryGetValue(name, out var found)) return null;
        var (part, gender) = found;
        var avatar = new AvatarValue { Type = AVATAR_TYPE.User_V1, Gender = gender, HairColor = Brown };
        // The resource can't be null here, as the name was read from the Icon of this gender's
        // resource.
        Wear(avatar, part, gender == GENDER_ID.Male ? part.MaleResource! : part.FemaleRespource!);
        return Portraits.ToPicture(Portraits.Take(new(FootballerLook.Of(avatar), View(part.Type)), Size, Size));
    }

    static void Wear(AvatarValue avatar, MD_UserAvatar1PartsMaster part, UserAvatar1ResourceValue piece)
    {
        var face = avatar.Gender == GENDER_ID.Male ? "Face_M_0001" : "Face_F_0001";
        switch (part.Type)
        {
            case USER_AVATAR1_PARTS_TYPE.HairType: avatar.HairModel = piece.Model; break;
            case USER_AVATAR1_PARTS_TYPE.FaceType: avatar.FaceModel = piece.Model; break;
            // Eyes and mouth share one texture, so the other half stays at 01: for a man, TypeId 3
            // gives Face_M_0001_A03B01_Face as eyes and Face_M_0001_A01B03_Face as mouth.
            case USER_AVATAR1_PARTS_TYPE.EyeType: avatar.FaceTex = $"{face}_A{part.TypeId:D2}B01_Face"; break;
            case USER_AVATAR1_PARTS_TYPE.MouthType: avatar.FaceTex = $"{face}_A01B{part.TypeId:D2}_Face"; break;
            case USER_AVATAR1_PARTS_TYPE.HandsType: avatar.HandModel = piece.Model; break;
            case USER_AVATAR1_PARTS_TYPE.TopsType: (avatar.TopsModel, avatar.TopsTex) = (piece.Model, piece.Texture); break;
            case USER_AVATAR1_PARTS_TYPE.PantsType: (avatar.PantsModel, avatar.PantsTex) = (piece.Model, piece.Texture); break;
            case USER_AVATAR1_PARTS_TYPE.SocksType: (avatar.SocksModel, avatar.SocksTex) = (piece.Model, piece.Texture); break;
            case USER_AVATAR1_PARTS_TYPE.ShoesType: (avatar.ShoesModel, avatar.ShoesTex) = (piece.Model, piece.Texture); break;
        }
    }

    /// <summary>
    /// Hair, faces and types without a case of their own get the view of the whole head. A smaller
    /// height enlarges: 0.12 metres for a mouth fill the same 256 pixels as 0.66 for a top.
    /// </summary>
    static FigureView View(USER_AVATAR1_PARTS_TYPE type)
    {
        var (x, y, height, turn) = type switch
        {
            USER_AVATAR1_PARTS_TYPE.EyeType => (0, 1.58f, 0.19f, 0),
            USER_AVATAR1_PARTS_TYPE.MouthType => (0, 1.496f, 0.12f, 0),
            USER_AVATAR1_PARTS_TYPE.HandsType => (0.33f, 0.83f, 0.30f, 30),
            USER_AVATAR1_PARTS_TYPE.TopsType => (0, 1.12f, 0.66f, 16),
            USER_AVATAR1_PARTS_TYPE.PantsType => (0, 0.74f, 0.50f, 16),
            USER_AVATAR1_PARTS_TYPE.SocksType => (0, 0.28f, 0.56f, 30),
            USER_AVATAR1_PARTS_TYPE.ShoesType => (0, 0.06f, 0.42f, 60),
            _ => (0f, 1.645f, 0.58f, 24f)
        };
        return new(new(x, y, 0), height, turn, 6, 4);
    }
}
