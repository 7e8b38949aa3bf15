/*
 * Draws position marks from picture names that carry a language, a prefix and a position code.
 * Each picture method hands its name and its own prefix to Read, which yields the position and its
 * letters in that language, or null, and then no picture is made. The position picks the colour,
 * the letters are what is written.
 */
using Kiln;
using SkiaSharp;
using Vesk.Contract;

namespace Vesk.Content;

/// <summary>The marks of positions, with the letters that a language has for them.</summary>
static class PositionPictures
{
    /// <param name="name">"German/Icon_st_German"</param>
    public static Picture? Small(string name) => Disc(name, 96);

    public static Picture? Big(string name) => Disc(name, 176);

    /// <summary>Lies over the lower left corner of an invitation ticket.</summary>
    /// <param name="name">"German/position_st_German"</param>
    public static Picture? Invitation(string name) =>
        Read(name, "position_") is var (position, letters) ? Draw.Position(position, letters, 64) : null;

    /// <summary>Cloth for the flag that flies in a stadium.</summary>
    /// <param name="name">"German/Positionflag_Icon_FlagST_German"</param>
    public static Picture? Banner(string name) => Read(name, "Positionflag_Icon_Flag") is not var (position, letters)
        ? null
        : SkiaPictures.Draw(new(300, 200), (canvas, area) =>
        {
            canvas.Fill(area, 0, Palette.Position(position));
            // A paler strip along the lower edge, 16 high on a cloth of 200. It goes over the
            // colour and under the letters.
            canvas.Fill(new SKRect(area.Left, area.Bottom - area.Height * 0.08f, area.Right, area.Bottom), 0, Color.White.WithAlpha(0.25f));
            Lettering.Paint(canvas, area.Inset(area.Width * 0.07f), letters, area.Height * 0.72f, Palette.TextOnDark, leans: false);
        });

    static Picture? Disc(string name, float size) => Read(name, "icon_") is not var (position, letters)
        ? null
        : SkiaPictures.Draw(new(size, size), (canvas, area) => Draw.PaintPositionDisc(canvas, area, position, letters, DiscState.Chosen), Shadow.Card.Reach);

    /// <summary>Takes "Language/PrefixPosition_Language" apart, whatever case it is written in.</summary>
    public static (POSITION_ID Position, string Letters)? Read(string name, string prefix)
    {
        var slash = name.IndexOf('/');
        if (slash < 0) return null;
        // Further slashes after the first are dropped, so a doubled one does no harm.
        var (language, rest) = (name[..slash], name[(slash + 1)..].TrimStart('/'));
        // The prefix may be in any case, but the ending must repeat the language exactly.
        if (!rest.StartsWith(prefix, StringComparison.OrdinalIgnoreCase) || !rest.EndsWith("_" + language, StringComparison.Ordinal)) return null;
        // Prefix and ending may share an underscore: "Icon_German" has 11 characters where 5 + 6 +
        // 1 are taken, and the slice below would throw. At least one character must remain for the
        // code.
        if (rest.Length <= prefix.Length + language.Length + 1) return null;
        // "Icon_st_German" loses 5 characters in front and 7 at the end, which leaves "st".
        var code = rest[prefix.Length..^(language.Length + 1)];
        // The text is looked up by the enum's own spelling, not by the one in the name.
        if (!codes.TryGetValue(code, out var position) || Words.Get(position.ToString(), language) is not { } letters) return null;
        return (position, letters);
    }

    /// <summary>
    /// Two names for one value would come up twice and make ToDictionary throw, hence Distinct.
    /// None is left out, so it can't be asked for by name.
    /// </summary>
    static readonly Dictionary<string, POSITION_ID> codes = Enum.GetValues<POSITION_ID>().Distinct().Where(position => position != POSITION_ID.None)
        .ToDictionary(position => position.ToString(), StringComparer.OrdinalIgnoreCase);
}
