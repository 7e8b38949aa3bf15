using Kiln;
using Vesk.Contract;

namespace Vesk.Content.People;

/// <summary>Everything that tells how one footballer looks. Equal looks are equal pictures.</summary>
public sealed partial record FootballerLook
{
    public required bool IsFemale { get; init; }
    public required string Face { get; init; }

    /// <summary>Null for a bald head.</summary>
    public required string? Hair { get; init; }

    public string? Beard { get; init; }
    public required string Eyes { get; init; }
    public required string Brows { get; init; }
    public required string Mouth { get; init; }
    public bool Freckles { get; init; }
    public required Color Skin { get; init; }
    public required Color HairColor { get; init; }
    public required Color BrowColor { get; init; }
    public required Color EyeColor { get; init; }
    public Color LipColor { get; init; } = Color.Hex("E05C61");

    /// <summary>One of the skeleton's statures.</summary>
    public required string Build { get; init; }

    public required Clothes Clothes { get; init; }

    /// <summary>How a user or a footballer of the master data looks; who has no avatar looks like anybody.</summary>
    /// <param name="position">Goalkeepers wear their own colours.</param>
    public static FootballerLook Of(AvatarValue? avatar, POSITION_ID position = POSITION_ID.None) => LookReader.Installed.Read(avatar, position);

    /// <summary>How the footballer of a card looks.</summary>
    public static FootballerLook Of(MD_PlayerMaster card) => Of(card.Avatar, card.Position);

    internal FaceLook FaceLook => new(IsFemale, Eyes, Brows, Mouth, Beard, Freckles, Skin, EyeColor, BrowColor, HairColor, LipColor);
}

/// <summary>Models and textures of the clothes by their names in the data, and what is printed on them.</summary>
public sealed record Clothes(string Tops, string TopsTexture, string Pants, string PantsTexture, string Socks, string SocksTexture, string Shoes, string ShoesTexture, string Hands, string GloveTexture)
{
    public Print Print { get; init; } = Print.None;
}
