using SkiaSharp;

namespace Kiln;

/// <summary>System fonts, for characters that the game's own lack: emoji and scripts that only users type.</summary>
static class SystemFaces
{
    static readonly Dictionary<int, TextFace?> byLetter = [];
    static readonly Dictionary<string, TextFace> byFamily = [];
    static readonly Lock guard = new();

    public static TextFace? For(int letter)
    {
        lock (guard)
        {
            if (byLetter.TryGetValue(letter, out var known)) return known;
            return byLetter[letter] = Find(letter);
        }
    }

    static TextFace? Find(int letter)
    {
        var typeface = SKFontManager.Default.MatchCharacter(letter);
        if (typeface == null) return null;
        if (byFamily.TryGetValue(typeface.FamilyName, out var face)) return face;
        return byFamily[typeface.FamilyName] = new(typeface);
    }
}
