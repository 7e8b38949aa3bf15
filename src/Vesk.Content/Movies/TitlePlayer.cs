using Kiln;
using Vesk.Content.People;
using Vesk.Contract;
using Vesk.Town;

namespace Vesk.Content;

/// <summary>The footballer on the title screen, seen from several sides.</summary>
static class TitlePlayer
{
    const int PictureHeight = 900;

    /// <summary>The height of the picture in metres, a little of it below his soles.</summary>
    const float Metres = 2;
    public const float Below = 0.09f / Metres;

    static readonly FootballerLook plain = FootballerLook.Of(new AvatarValue
    {
        Type = AVATAR_TYPE.User_V1,
        Gender = GENDER_ID.Male,
        HairModel = "Hair_M_0001",
        TopsModel = "Tops_HalfNrm",
        TopsTex = "Turf_FD_H_Tops",
        PantsModel = "Pants_HalfNrm",
        PantsTex = "Turf_FD_H_Pants",
        SocksModel = "Socks_FoldNrm",
        SocksTex = "Turf_FD_H_Socks",
        ShoesModel = "Shoes_Nrm",
        ShoesTex = "BaseWhite_LineGreen_Shoes"
    }) with
    { Skin = Color.Hex("E9B48E"), HairColor = Color.Hex("3A241A"), BrowColor = Color.Hex("3A241A"), EyeColor = Color.Hex("5A3822"), Hair = "Hair_M_0012", Eyes = "A02", Brows = "A01", Mouth = "B02", Nose = "N04" };

    static readonly FootballerLook look = plain with { Clothes = plain.Clothes with { Print = new(10) } };

    /// <summary>The number of pictures, from the one where he faces us to the one from behind.</summary>
    public const int Turns = 8;

    /// <summary>Reads a picture that was drawn before the release: drawing it would hold everybody up at the very first start.</summary>
    public static Picture Take(int turn)
    {
        using var file = GameData.Installed.Open(FileOf(turn));
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return PictureFiles.Read(bytes) ?? throw new InvalidDataException($"{FileOf(turn)} is no picture.");
    }

    public static string FileOf(int turn) => $"look/title/player-{turn}.webp";

    /// <summary>Draws what the files were made from.</summary>
    public static Picture Draw(int turn)
    {
        var view = new FigureView(new(0, Metres * (0.5f - Below), 0), Metres, 26 + turn * (180 - 26f) / (Turns - 1), 4, 7);
        return Portraits.ToPicture(Portraits.Take(new(look, view, Clip: "FoldWaist", Time: 0.5f), PictureHeight * 5 / 8, PictureHeight));
    }
}
