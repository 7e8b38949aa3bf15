using Kiln;

namespace Vesk.Content.People;

/// <summary>What the colour names in the drawings of a face mean on one person.</summary>
sealed class FaceColors(FaceLook look)
{
    static readonly Color eyeLine = Color.Hex("1A1217");
    static readonly Color insideMouth = Color.Hex("701F24");

    public Color OfEyes(string name) => name switch
    {
        "white" => Color.White,
        "iris" => look.EyeColor,
        "light" => new(0.45f * look.EyeColor.R + 0.52f, 0.45f * look.EyeColor.G + 0.52f, 0.45f * look.EyeColor.B + 0.52f),
        _ => eyeLine
    };

    public Color OfNose(string name) => name == "white" ? Color.White : look.Skin * new Color(0.46f, 0.25f, 0.24f);

    public Color OfMouth(string name) => name switch
    {
        "white" => Color.White,
        "inner" => insideMouth,
        "lip" => Color.Lerp(look.Skin, look.LipColor, 0.5f),
        // A dark line would be lost in a beard.
        _ => look.Beard != null && !IsStubble ? look.Skin * new Color(1, 0.66f, 0.60f) : OfNose(name)
    };

    public Color OfHair(string name) => name switch
    {
        "beard" => look.BeardColor,
        "stubble" => Stubble(look.BeardColor, look.Skin, 0.5f),
        _ => look.BrowColor * new Color(0.6f, 0.6f, 0.6f)
    };

    bool IsStubble => look.Beard == "Beard_0002";

    /// <summary>Hair so short that the skin shines through.</summary>
    public static Color Stubble(Color hair, Color skin, float skinShare) => Color.Lerp(hair, skin * new Color(0.86f, 0.82f, 0.82f), skinShare);
}
