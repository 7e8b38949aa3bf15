using Kiln;
using Vesk.Content.People;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>The footballer on the title screen, seen from some sides.</summary>
static class TitlePlayer
{
    const int PictureHeight = 900;

    /// <summary>The picture shows so many metres, a little of them below his soles.</summary>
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
    }) with { Skin = Color.Hex("E9B48E"), HairColor = Color.Hex("3A241A"), BrowColor = Color.Hex("3A241A"), EyeColor = Color.Hex("3A2417") };

    static readonly FootballerLook look = plain with { Clothes = plain.Clothes with { Print = new(10) } };

    /// <param name="turned">From 0, facing us, to 1, from behind.</param>
    public static Picture Take(float turned)
    {
        var view = new FigureView(new(0, Metres * (0.5f - Below), 0), Metres, turned * 180, 4, 7);
        return Portraits.ToPicture(Portraits.Take(new(look, view, Clip: "FoldWaist", Time: 1), PictureHeight * 5 / 8, PictureHeight));
    }
}
