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

    /// <summary>Beards of fair and grey people are darker than their hair. In one colour the two would close round the face like a hood.</summary>
    internal Color BeardColor
    {
        get
        {
            var brightness = 0.3f * HairColor.R + 0.6f * HairColor.G + 0.1f * HairColor.B;
            return HairColor * Color.Lerp(Color.White, new(0.64f, 0.57f, 0.53f), Math.Clamp((brightness - 0.3f) / 0.35f, 0, 1));
        }
    }

    internal FaceLook FaceLook => new(IsFemale, Eyes, Brows, Mouth, Beard, Freckles, Skin, EyeColor, BrowColor, BeardColor, LipColor);
}

/// <summary>Models and textures of the clothes by their names in the data, and what is printed on them.</summary>
public sealed record Clothes(string Tops, string TopsTexture, string Pants, string PantsTexture, string Socks, string SocksTexture, string Shoes, string ShoesTexture, string Hands, string GloveTexture)
{
    public Print Print { get; init; } = Print.None;
}
