using SkiaSharp;

namespace Kiln;

/// <summary>A text in one font as glyphs, its clusters in reading order. All lengths are fractions of the font size; offsets have y down.</summary>
sealed record ShapedText(string Text, TextCluster[] Clusters, TextFace[] Faces, ushort[] Glyphs, SKPoint[] Offsets, bool IsEastAsian);

/// <summary>Characters that can't be separated, and their glyphs.</summary>
readonly record struct TextCluster(int Start, int Length, int Face, int Glyph, int GlyphCount, float Advance, bool IsFromRight);
