namespace Kiln;

/// <summary>A part of a text in one style.</summary>
/// <param name="Scale">Its size relative to the whole text's.</param>
/// <param name="Color">Null uses the whole text's.</param>
readonly record struct TextSpan(int Start, int Length, Font Font, float Scale, Color? Color);
