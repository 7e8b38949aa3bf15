/*
 * Turns an avatar into a complete FootballerLook. For a player, the name of the head model selects
 * an entry in a table of heads, and the names of the kit's textures are built from a single body
 * texture; for a user, the avatar's own names and colour numbers are read. Both ways end in Dress,
 * which puts a default in place of each model or texture that the books do not find.
 */
using System.Text.Json;
using Kiln;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content.People;

/// <summary>Reads looks from the names and colours of an avatar. Anything unknown becomes the default.</summary>
sealed class LookReader(GameData data)
{
    const string PlayerKit = "FD";
    const string KeeperKit = "GK";

    /// <summary>
    /// Number and order of the entries matter, too: ReadPlayer picks a head for an unknown name by
    /// its hash modulo the count, so adding one can change the faces of unknown players.
    /// </summary>
    readonly Dictionary<string, HeadLook> heads = data.Read<JsonElement>("people/looks.json").GetProperty("heads").Deserialize<Dictionary<string, HeadLook>>(GameData.Json)!;

    public static LookReader Installed { get; } = new(GameData.Installed);

    sealed record HeadLook(
        string Face, string Eyes, string Brows, string Mouth, string? Hair, string? Beard, string Skin, string HairColour, string EyeColour, string Build, bool Freckles, int Number, string Nose = "", string Marks = "");

    public bool HasHead(string name) => heads.ContainsKey(name);

    /// <summary>
    /// Without an avatar, a fresh one with nothing but a gender goes through ReadUser, so its
    /// defaults are defined in one place.
    /// </summary>
    public FootballerLook Read(AvatarValue? avatar, POSITION_ID position) => avatar?.Type switch
    {
        AVATAR_TYPE.Player => ReadPlayer(avatar, position),
        null or AVATAR_TYPE.None => ReadUser(new() { Gender = GENDER_ID.Male }),
        _ => ReadUser(avatar)
    };

    FootballerLook ReadPlayer(AvatarValue avatar, POSITION_ID position)
    {
        var name = avatar.HeadModel ?? "";
        // An unknown footballer still gets a face, and always the same one.
        var head = heads.GetValueOrDefault(name) ?? heads.Values.ElementAt(StableHash.Of(name) % heads.Count);
        // The table has no entry for the sex; the name of the face model decides it, and with it
        // the default clothes.
        var female = head.Face.StartsWith("Face_F", StringComparison.Ordinal);
        var (skin, hair) = (Color.Hex(head.Skin), Color.Hex(head.HairColour));
        // A body texture "X1" gives a goalkeeper "X1_GK_H_Tops" and others "X1_FD_H_Tops".
        var kit = $"{avatar.BodyTex}_{(position == POSITION_ID.GK ? KeeperKit : PlayerKit)}_H_";
        // The letters on the shirt are what follows the last underscore of the head's name:
        // "Head_Keeper" prints "KEEPER". Without an underscore, LastIndexOf gives -1 and the whole
        // name is printed.
        return new()
        {
            IsFemale = female,
            Face = head.Face,
            Hair = head.Hair,
            Beard = head.Beard,
            Eyes = head.Eyes,
            Brows = head.Brows,
            Mouth = head.Mouth,
            Nose = head.Nose,
            Marks = head.Marks,
            Freckles = head.Freckles,
            Skin = skin,
            HairColor = hair,
            BrowColor = IsDyed(hair, skin) ? Color.Hex("3A241A") : hair,
            EyeColor = Color.Hex(head.EyeColour),
            Build = head.Build,
            Clothes = Dress(avatar, female, kit + "Tops", kit + "Pants", kit + "Socks", kit + "Glove") with
            {
                Print = new(head.Number, name[(name.LastIndexOf('_') + 1)..].ToUpperInvariant())
            }
        };
    }

    /// <summary>Whether the hair looks dyed, being blue or as light as the skin: the brows then stay brown.</summary>
    static bool IsDyed(Color hair, Color skin)
    {
        // Blue must pass both tests. Near-black hair with G 0.04 and B 0.06 passes the ratio, as
        // 0.06 > 0.044, but its difference of 0.02 keeps it from counting as dyed.
        return hair.B > 1.1f * hair.G && hair.B - hair.G > 0.1f || Brightness(hair) > 0.95f * Brightness(skin);

        static float Brightness(Color color) => 0.3f * color.R + 0.6f * color.G + 0.1f * color.B;
    }

    static FootballerLook ReadUser(AvatarValue avatar)
    {
        var female = avatar.Gender == GENDER_ID.Female;
        var (eyes, mouth) = Designs(avatar.FaceTex);
        // A player's entry may leave the hair null for a bald head; here a model that is not found
        // becomes the default hair.
        var hair = SculptBook.Installed.Find(avatar.HairModel) ?? (female ? "Hair_F_0001" : "Hair_M_0001");
        return new()
        {
            IsFemale = female,
            Face = SculptBook.Installed.Find(avatar.FaceModel) ?? (female ? "Face_F_0001" : "Face_M_0001"),
            Hair = hair,
            Beard = SculptBook.Installed.BeardOn(avatar.FaceModel),
            Eyes = $"A{eyes:D2}",
            Brows = $"A{eyes:D2}",
            Mouth = $"B{mouth:D2}",
            Skin = Rgb(avatar.SkinColor, 0xFFE1C0),
            HairColor = Rgb(avatar.HairColor, 0x262626),
            BrowColor = Rgb(avatar.BrowColor, 0x262626),
            EyeColor = Rgb(avatar.EyeColor, 0x3A2417),
            LipColor = Rgb(avatar.MouthColor, 0xE05C61),
            Build = female ? "F" : "M",
            Clothes = Dress(avatar, female, avatar.TopsTex, avatar.PantsTex, avatar.SocksTex, "Default")
        };
    }

    /// <summary>
    /// Model and texture fall back separately, so an unknown texture still leaves the chosen cut.
    /// "Default" itself is not looked up here, so the kit book has to know it for each garment.
    /// </summary>
    static Clothes Dress(AvatarValue avatar, bool female, string? tops, string? pants, string? socks, string glove)
    {
        var (book, kits) = (SculptBook.Installed, KitBook.Installed);
        return new(
            book.Find(avatar.TopsModel) ?? (female ? "Tops_F_HalfNrm" : "Tops_HalfNrm"), tops != null && kits.Shirt(tops) != null ? tops : "Default",
            book.Find(avatar.PantsModel) ?? (female ? "Pants_F_HalfNrm" : "Pants_HalfNrm"), pants != null && kits.Shorts(pants) != null ? pants : "Default",
            book.Find(avatar.SocksModel) ?? "Socks_FoldNrm", socks != null && kits.Socks(socks) != null ? socks : "Default",
            book.Find(avatar.ShoesModel) ?? "Shoes_Nrm", avatar.ShoesTex is { } shoes && kits.Shoes(shoes) != null ? shoes : "Default",
            book.Find(avatar.HandModel) ?? "Hands_BareNrm", kits.Gloves(glove) != null ? glove : "Default");
    }

    /// <summary>Numbers of eyes and mouth from "Face_M_0001_A03B12_Face"; there are six of each.</summary>
    static (int Eyes, int Mouth) Designs(string? texture)
    {
        // The example splits into five parts, of which the fourth, "A03B12", holds "03" at index 1
        // and "12" at index 4. A null texture, too few parts or another length give design 1 for
        // both.
        var part = texture?.Split('_') is [_, _, _, { Length: 6 } designs, ..] ? designs : "A01B01";
        return (Design(part.AsSpan(1, 2)), Design(part.AsSpan(4, 2)));
    }

    /// <summary>
    /// Higher numbers wrap around: 7 becomes 1 and 12 becomes 6. Zero, negative numbers and text
    /// that is no number give 1.
    /// </summary>
    static int Design(ReadOnlySpan<char> digits) => int.TryParse(digits, out var number) ? (Math.Max(number, 1) - 1) % 6 + 1 : 1;

    /// <summary>Colours of avatars are numbers 0xRRGGBB; 0 stands for none.</summary>
    static Color Rgb(int code, int otherwise)
    {
        // Pure black is 0 as well and so becomes the default; the darkest colour that can be asked
        // for is 0x000001.
        if (code is <= 0 or > 0xFFFFFF) code = otherwise;
        return new((code >> 16) / 255f, (code >> 8 & 255) / 255f, (code & 255) / 255f);
    }
}
