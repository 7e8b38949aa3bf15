using Kiln;

namespace Vesk.Content.People;

enum ToonKind
{
    Cloth,
    Skin,

    /// <summary>Skin that stays light, with a drawn face on it.</summary>
    Face,
    Hair,

    /// <summary>Shaved hair or a beard: no shine.</summary>
    Stubble
}

/// <summary>How a piece of the figure is coloured, its texture aside.</summary>
readonly record struct ToonMaterial(ToonKind Kind, Color Color)
{
    public static ToonMaterial Of(Piece piece, FootballerLook look) => piece.Material switch
    {
        "Face" => new(ToonKind.Face, Color.White),
        "_Skin" => new(ToonKind.Skin, look.Skin),
        "Hair" when piece.Color is { } color => new(ToonKind.Cloth, color),
        "Hair" when piece.SkinShare > 0 => new(ToonKind.Stubble, FaceColors.Stubble(piece.IsBeard ? look.BeardColor : look.HairColor, look.Skin, piece.SkinShare)),
        "Hair" when piece.IsBeard => new(ToonKind.Stubble, look.BeardColor),
        "Hair" => new(ToonKind.Hair, look.HairColor),
        _ => new(ToonKind.Cloth, Color.White)
    };
}
