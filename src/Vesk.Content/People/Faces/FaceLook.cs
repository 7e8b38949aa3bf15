using Kiln;

namespace Vesk.Content.People;

/// <summary>What is drawn on a head.</summary>
/// <param name="Eyes">"A01" to "A06", likewise <paramref name="Brows"/>.</param>
/// <param name="Mouth">"B01" to "B06".</param>
/// <param name="Nose">"N02" to "N05"; otherwise the usual one.</param>
/// <param name="Marks">Scars, lines, make-up: names separated by spaces.</param>
/// <param name="Beard">Only the part around the mouth and up the cheeks is drawn.</param>
/// <param name="Gaze">Millimetres by which the eyes look to the viewer's right.</param>
sealed record FaceLook(
    bool IsFemale, string Eyes, string Brows, string Mouth, string Nose, string Marks, string? Beard, bool Freckles,
    Color Skin, Color EyeColor, Color BrowColor, Color BeardColor, Color LipColor, float Gaze = 0);
