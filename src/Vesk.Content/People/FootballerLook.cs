using Kiln;
using Vesk.Contract;

namespace Vesk.Content.People;

/// <summary>Everything that determines how a footballer looks. Equal looks give equal pictures.</summary>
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

    /// <summary>Empty for the usual one.</summary>
    public string Nose { get; init; } = "";

    /// <summary>What else is drawn on the face: names separated by spaces.</summary>
    public string Marks { get; init; } = "";

    public bool Freckles { get; init; }
    public required Color Skin { get; init; }
    public required Color HairColor { get; init; }
    public required Color BrowColor { get; init; }
    public required Color EyeColor { get; init; }
    public Color LipColor { get; init; } = Color.Hex("E05C61");

    /// <summary>One of the skeleton's builds.</summary>
    public required string Build { get; init; }

    /// <summary>The scale of the model, 1 for an average man.</summary>
    public float Size => Anatomy.Installed.Builds[Build].Scale;

    public required Clothes Clothes { get; init; }

    /// <summary>Whether this is one of the very best, who are lit in gold.</summary>
    public bool IsStar { get; init; }

    /// <summary>The look of a user or of a footballer in the master data; without an avatar, the default look.</summary>
    /// <param name="position">Goalkeepers wear their own colours.</param>
    public static FootballerLook Of(AvatarValue? avatar, POSITION_ID position = POSITION_ID.None) => LookReader.Installed.Read(avatar, position);

    /// <summary>How the footballer of a card looks.</summary>
    public static FootballerLook Of(MD_PlayerMaster card)
    {
        var look = Of(card.Avatar, card.Position);
        if (!Shines(card)) return look;
        return look with { IsStar = true, Clothes = look.Clothes with { ShoesTexture = "Gold", Print = look.Clothes.Print with { IsStar = true } } };
    }

    internal static bool Shines(MD_PlayerMaster card) => card.Ability is >= ABILITY_ID.S and not ABILITY_ID.Combination;

    /// <summary>Fair and grey people get a beard darker than their hair. In the same colour, the two would frame the face like a hood.</summary>
    internal Color BeardColor
    {
        get
        {
            var brightness = 0.3f * HairColor.R + 0.6f * HairColor.G + 0.1f * HairColor.B;
            var strongest = Math.Max(HairColor.R, Math.Max(HairColor.G, HairColor.B));
            var saturation = strongest == 0 ? 0 : 1 - Math.Min(HairColor.R, Math.Min(HairColor.G, HairColor.B)) / strongest;
            // Grey stays silver, fair turns to honey.
            var shade = Color.Lerp(new(0.84f, 0.83f, 0.85f), new(0.80f, 0.66f, 0.55f), Math.Clamp(saturation * 3, 0, 1));
            return HairColor * Color.Lerp(Color.White, shade, Math.Clamp((brightness - 0.3f) / 0.35f, 0, 1));
        }
    }

    internal FaceLook FaceLook => new(IsFemale, Eyes, Brows, Mouth, Nose, Marks, Beard, Freckles, Skin, EyeColor, BrowColor, BeardColor, LipColor);
}

/// <summary>Models and textures of the clothes by their names in the data, and what is printed on them.</summary>
public sealed record Clothes(string Tops, string TopsTexture, string Pants, string PantsTexture, string Socks, string SocksTexture, string Shoes, string ShoesTexture, string Hands, string GloveTexture)
{
    public Print Print { get; init; } = Print.None;
}
