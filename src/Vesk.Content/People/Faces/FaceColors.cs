using Kiln;

namespace Vesk.Content.People;

/// <summary>
/// The real colours behind the names in the drawings of a face, for one person. Anything drawn on skin is derived from its
/// colour, so that it shows on every tone.
/// </summary>
sealed class FaceColors(FaceLook look)
{
    static readonly Color eyeLine = Color.Hex("1A1217");
    static readonly Color insideMouth = Color.Hex("701F24");

    readonly bool hasLipstick = look.Marks.Split(' ').Contains("lipstick");

    public Color OfEyes(string name) => name switch
    {
        "white" => Color.White,
        "iris" => look.EyeColor,
        "light" => new(0.45f * look.EyeColor.R + 0.52f, 0.45f * look.EyeColor.G + 0.52f, 0.45f * look.EyeColor.B + 0.52f),
        "line" => eyeLine,
        _ => OfSkin(name)
    };

    public Color OfMouth(string name) => name switch
    {
        "white" => Color.White,
        "inner" => insideMouth,
        "lip" => Color.Lerp(look.Skin * new Color(0.92f, 0.70f, 0.68f), look.LipColor, hasLipstick ? 0.85f : 0.30f),
        // A dark line would be lost in a beard.
        "line" when look.Beard != null && !IsStubble => look.Skin * new Color(1, 0.66f, 0.60f),
        _ => OfSkin(name)
    };

    public Color OfBrows(string name) => look.BrowColor * new Color(0.6f, 0.6f, 0.6f);

    /// <summary>Noses, beards and marks.</summary>
    public Color OfSkin(string name) => name switch
    {
        "skin" => look.Skin,
        "shade" => look.Skin * new Color(0.80f, 0.59f, 0.55f),
        "fold" => look.Skin * new Color(0.62f, 0.42f, 0.38f),
        "glow" => Color.Lerp(look.Skin, new(1, 0.90f, 0.76f), 0.42f),
        "line" => look.Skin * new Color(0.40f, 0.20f, 0.19f),
        "lip" => look.LipColor,
        "beard" => look.BeardColor,
        "beardDark" => look.BeardColor * new Color(0.66f, 0.62f, 0.62f),
        "beardLight" => Color.Lerp(look.BeardColor, new(1, 0.94f, 0.88f), 0.30f),
        "stubble" => Stubble(look.BeardColor, look.Skin, 0.5f),
        _ => Color.Hex(name)
    };

    bool IsStubble => look.Beard == "Beard_0002";

    /// <summary>Hair so short that the skin shines through.</summary>
    public static Color Stubble(Color hair, Color skin, float skinShare) => Color.Lerp(hair, skin * new Color(0.86f, 0.82f, 0.82f), skinShare);
}
