/*
 * Splits a text into runs of one font file and one direction, has HarfBuzz shape each, and gathers
 * the glyphs and clusters in a ShapedText. Results are cached in two generations under a lock,
 * while shaping runs outside it with buffers that each thread has for itself. The result depends
 * on the language as well as on text and font, so Fonts calls Forget when the language changes.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text;
using HarfBuzzSharp;
using SkiaSharp;

namespace Kiln;

/// <summary>Turns texts into glyphs and caches the most recent ones. Thread-safe.</summary>
static class Shaping
{
    /// <summary>
    /// Size of one generation, so at most 4096 texts are held in both.
    /// </summary>
    const int Capacity = 2048;
    /// <summary>
    /// In UTF-16 units; longer texts are shaped anew at each call.
    /// </summary>
    const int LongestKept = 400;

    static readonly Lock guard = new();
    static Dictionary<(string, Font), ShapedText> young = [];
    static Dictionary<(string, Font), ShapedText> old = [];

    /// <summary>
    /// No initializer here, since it would run for one thread only; each thread creates its own on
    /// first use.
    /// </summary>
    [ThreadStatic] static HarfBuzzSharp.Buffer? buffer;
    [ThreadStatic] static Work? work;

    public static ShapedText Shape(string text, Font font)
    {
        var key = (text, font);
        lock (guard)
        {
            if (young.TryGetValue(key, out var known)) return known;
            // A hit moves the text into the young generation, which saves it from the next swap.
            if (old.TryGetValue(key, out known)) return Keep(key, known);
        }
        // Outside the lock, so that other threads needn't wait. Two may shape the same text at
        // once; the later result then replaces an equal one.
        var shaped = ShapeNow(text, font);
        if (text.Length > LongestKept) return shaped;
        lock (guard) return Keep(key, shaped);
    }

    public static void Forget()
    {
        lock (guard)
        {
            young.Clear();
            old.Clear();
        }
    }

    /// <summary>
    /// The caller must hold the guard. A full young generation becomes the old one, and whatever
    /// was only in the old one is dropped.
    /// </summary>
    static ShapedText Keep((string, Font) key, ShapedText shaped)
    {
        if (young.Count >= Capacity) (old, young) = (young, []);
        return young[key] = shaped;
    }

    static ShapedText ShapeNow(string text, Font font)
    {
        var result = work ??= new();
        result.Clear();
        for (var start = 0; start < text.Length;)
        {
            var (end, face) = NextRun(text, start, font);
            ShapeRun(result, text, start, end, face);
            start = end;
        }
        return new(text, [.. result.Clusters], [.. result.Faces], [.. result.Glyphs], [.. result.Offsets], text.AsSpan().ContainsEastAsian());
    }

    /// <summary>Finds how far one font file and one direction reach.</summary>
    static (int End, TextFace Face) NextRun(string text, int start, Font font)
    {
        // The first character sets face and direction, even if it is a space. In Hebrew followed
        // by " abc", the space first joins the Hebrew, "a" ends the run, and the space is then
        // handed to the next run.
        TextFace? face = null;
        var isFromRight = false;
        var at = start;
        while (at < text.Length)
        {
            // An unpaired surrogate decodes as U+FFFD with length 1, so the loop still moves on.
            Rune.DecodeFromUtf16(text.AsSpan(at), out var rune, out var length);
            if (face == null) (face, isFromRight) = (font.FaceFor(rune.Value), IsFromRight(rune));
            else if (!Follows(rune) && (IsFromRight(rune) != isFromRight || font.FaceFor(rune.Value) != face)) break;
            at += length;
        }
        while (isFromRight && at < text.Length && text[at - 1] == ' ') at--;
        // Never empty: a run from the right begins with a letter of such a script, where the
        // trimming of spaces stops.
        return (at, face!);
    }

    /// <summary>Marks, joiners, variants and spaces stay with the character before them.</summary>
    static bool Follows(Rune rune) =>
        rune.Value is ' ' or 0x200D or (>= 0xFE00 and <= 0xFE0F) or (>= 0x1F3FB and <= 0x1F3FF)
        || Rune.GetUnicodeCategory(rune) is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Control;

    /// <summary>Hebrew, Arabic and related scripts.</summary>
    static bool IsFromRight(Rune rune) => rune.Value is >= 0x0590 and <= 0x08FF or >= 0xFB1D and <= 0xFDFF or >= 0xFE70 and <= 0xFEFC;

    static void ShapeRun(Work result, string text, int start, int end, TextFace face)
    {
        var letters = buffer ??= new();
        letters.ClearContents();
        // Makes cluster numbers run in one direction and keeps graphemes whole. The grouping of
        // glyphs below and MeasureClusters rely on that order.
        letters.ClusterLevel = ClusterLevel.MonotoneGraphemes;
        // Passes the whole text with a range, so cluster numbers are positions in the text and not
        // in the run.
        letters.AddUtf16(text.AsSpan(), start, end - start);
        letters.GuessSegmentProperties();
        letters.Language = new(Fonts.Language);
        face.Shaper.Shape(letters);

        var faceNumber = result.NumberOf(face);
        var isFromRight = letters.Direction == Direction.RightToLeft;
        var infos = letters.GetGlyphInfoSpan();
        var places = letters.GetGlyphPositionSpan();
        // The shaper's scale is UnitsPerEm, so an advance of 500 in a font with 1000 units becomes
        // 0.5.
        var em = 1f / face.UnitsPerEm;
        var firstCluster = result.Clusters.Count;
        for (var i = 0; i < infos.Length;)
        {
            var cluster = infos[i].Cluster;
            var first = result.Glyphs.Count;
            // Offsets start at zero in each cluster, so that the layout can place clusters one by
            // one.
            var pen = 0f;
            for (; i < infos.Length && infos[i].Cluster == cluster; i++)
            {
                result.Glyphs.Add((ushort)infos[i].Codepoint);
                result.Offsets.Add(new(pen + places[i].XOffset * em, -places[i].YOffset * em));
                pen += places[i].XAdvance * em;
            }
            // Tabs, line ends and the like take no width, whatever glyph the font has for them.
            if (char.IsControl(text[(int)cluster])) pen = 0;
            result.Clusters.Add(new((int)cluster, 0, faceNumber, first, result.Glyphs.Count - first, pen, isFromRight));
        }
        var clusters = CollectionsMarshal.AsSpan(result.Clusters)[firstCluster..];
        // HarfBuzz returns such runs from left to right, last character first. Only the clusters
        // are turned round; their glyph indices stay valid.
        if (isFromRight) clusters.Reverse();
        MeasureClusters(clusters, end);
    }

    /// <summary>Each one extends to the next.</summary>
    static void MeasureClusters(Span<TextCluster> clusters, int end)
    {
        // Backwards, as each start is the end of the one before: starts 0, 2, 3 and end 5 give
        // lengths 2, 1, 2.
        for (var i = clusters.Length - 1; i >= 0; i--)
        {
            clusters[i] = clusters[i] with { Length = end - clusters[i].Start };
            end = clusters[i].Start;
        }
    }

    /// <summary>
    /// Lists reused for a thread's next text, which is why ShapeNow copies them into its result.
    /// </summary>
    sealed class Work
    {
        public List<TextCluster> Clusters { get; } = [];
        public List<TextFace> Faces { get; } = [];
        public List<ushort> Glyphs { get; } = [];
        public List<SKPoint> Offsets { get; } = [];

        public void Clear()
        {
            Clusters.Clear();
            Faces.Clear();
            Glyphs.Clear();
            Offsets.Clear();
        }

        public int NumberOf(TextFace face)
        {
            var at = Faces.IndexOf(face);
            if (at >= 0) return at;
            Faces.Add(face);
            return Faces.Count - 1;
        }
    }
}
