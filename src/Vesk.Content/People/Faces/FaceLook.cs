using Kiln;

namespace Vesk.Content.People;

/// <summary>What is drawn on a head.</summary>
/// <param name="Eyes">"A01" to "A06", likewise <paramref name="Brows"/>.</param>
/// <param name="Mouth">"B01" to "B06".</param>
/// <param name="Beard">The beard that stands round the mouth, for what shows between its hairs.</param>
sealed record FaceLook(
    bool IsFemale, string Eyes, string Brows, string Mouth, string? Beard, bool Freckles, Color Skin, Color EyeColor, Color BrowColor, Color BeardColor, Color LipColor);
