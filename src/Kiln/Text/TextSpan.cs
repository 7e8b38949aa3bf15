namespace Kiln;

/// <summary>A part of a text that is set alike.</summary>
/// <param name="Scale">Its size as a share of the whole text's.</param>
/// <param name="Color">Null takes the whole text's.</param>
readonly record struct TextSpan(int Start, int Length, Font Font, float Scale, Color? Color);
