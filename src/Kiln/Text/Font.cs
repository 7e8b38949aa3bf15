namespace Kiln;

/// <summary>The font for one kind of text: its main file, and others for characters that it lacks.</summary>
public sealed class Font
{
    readonly TextFace main;
    readonly (TextFace Face, string? FirstIn)[] fallbacks;
    TextFace[] faces;

    internal Font(TextFace main, (TextFace, string?)[] fallbacks)
    {
        this.main = main;
        this.fallbacks = fallbacks;
        faces = Order();
        Bold = this;
    }

    /// <summary>Used in its place for bold parts of a text.</summary>
    public Font Bold { get; set; }

    /// <summary>Distance between lines, as a fraction of the size.</summary>
    public float LineHeight { get; init; } = 1.2f;

    /// <summary>The same for texts with Japanese or Chinese characters; 0 uses <see cref="LineHeight"/>.</summary>
    public float EastAsianLineHeight { get; init; }

    internal float CapHeight => main.CapHeight;

    internal float LineHeightOf(ShapedText text) => text.IsEastAsian && EastAsianLineHeight > 0 ? EastAsianLineHeight : LineHeight;

    internal void LanguageChanged() => faces = Order();

    /// <summary>The first of its files that has the character, else any system font, else its main file, which draws an empty box.</summary>
    internal TextFace FaceFor(int letter)
    {
        foreach (var face in faces)
            if (face.Has(letter)) return face;
        return SystemFaces.For(letter) ?? main;
    }

    TextFace[] Order()
    {
        var first = fallbacks.Where(fallback => fallback.FirstIn is { } language && Fonts.Language.StartsWith(language, StringComparison.Ordinal));
        return [main, .. first.Concat(fallbacks).Select(fallback => fallback.Face).Distinct()];
    }
}
