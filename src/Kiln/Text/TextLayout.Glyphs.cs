/*
 * Turns the items that the layout has placed into Skia text blobs. Runs gives one blob for each
 * stretch of spans with the same colour, built on first use and kept until Dispose; Letters builds
 * a blob for each visible item. Both rely on AddGlyphs, which looks up an item's cluster in the
 * shaped text of its span. An item whose place has NaN as X isn't drawn.
 */
using SkiaSharp;

namespace Kiln;

/// <summary>The glyphs that are drawn.</summary>
sealed partial class TextLayout : IDisposable
{
    /// <summary>
    /// Can be reused because Build leaves it empty for the next blob.
    /// </summary>
    [ThreadStatic] static SKTextBlobBuilder? sharedBuilder;

    Run[]? runs;

    /// <summary>Glyphs of one colour; null uses the whole text's.</summary>
    public readonly record struct Run(SKTextBlob Glyphs, Color? Color);

    /// <summary>
    /// Reading this after Dispose builds the blobs again, and they then need another Dispose.
    /// </summary>
    public Run[] Runs => runs ??= MakeRuns();

    /// <summary>The visible characters, one by one.</summary>
    public IEnumerable<(int Start, int Length, Rect Place, Run Run)> Letters()
    {
        for (var i = 0; i < items.Length; i++)
        {
            if (float.IsNaN(Places[i].X) || char.IsWhiteSpace(Text[items[i].Start])) continue;
            using var builder = new SKTextBlobBuilder();
            AddGlyphs(builder, i, i + 1);
            if (builder.Build() is not { } glyphs) continue;
            var cap = spans[items[i].Span].Font.CapHeight * SizeOf(i);
            // Reaches from the baseline up to the height of capitals, so the tail of a "g" hangs
            // below it.
            var place = new Rect(Places[i].X, Places[i].Y - cap, items[i].Width * Scale, cap);
            // The layout keeps no reference to this blob, so Dispose doesn't free it; that is up
            // to the caller.
            yield return (items[i].Start, items[i].Length, place, new(glyphs, spans[items[i].Span].Color));
        }
    }

    public void Dispose()
    {
        if (runs == null) return;
        foreach (var run in runs) run.Glyphs.Dispose();
        runs = null;
    }

    Run[] MakeRuns()
    {
        var builder = sharedBuilder ??= new();
        if (spans.Length == 1)
        {
            AddSpans(builder, 0, 1);
            AddEllipsis(builder);
            return builder.Build() is { } all ? [new(all, spans[0].Color)] : [];
        }
        var result = new List<Run>(spans.Length);
        for (var span = 0; span < spans.Length;)
        {
            // Neighbouring spans of one colour share a blob: red, red, blue gives two.
            var (color, first) = (spans[span].Color, span);
            while (span < spans.Length && spans[span].Color == color) span++;
            AddSpans(builder, first, span);
            if (span == spans.Length) AddEllipsis(builder);
            if (builder.Build() is { } glyphs) result.Add(new(glyphs, color));
        }
        return [.. result];
    }

    void AddSpans(SKTextBlobBuilder builder, int firstSpan, int endSpan)
    {
        // A positioned run has a single font and size, so each stretch of items with the same span
        // and face is added by itself.
        for (var i = 0; i < items.Length;)
        {
            var first = i++;
            if (items[first].Span < firstSpan || items[first].Span >= endSpan) continue;
            while (i < items.Length && items[i].Span == items[first].Span && FaceOf(i) == FaceOf(first)) i++;
            AddGlyphs(builder, first, i);
        }
    }

    /// <summary>
    /// An index into the faces of that span's shaped text, so it can only be compared within one
    /// span.
    /// </summary>
    int FaceOf(int item) => shaped[items[item].Span].Clusters[items[item].Cluster].Face;

    float SizeOf(int item) => style.Size * spans[items[item].Span].Scale * Scale;

    /// <summary>Adds items of one span and one font file.</summary>
    void AddGlyphs(SKTextBlobBuilder builder, int first, int end)
    {
        var source = shaped[items[first].Span];
        var size = SizeOf(first);
        // Counted first, since glyphs and points must have exactly the length that is filled.
        var count = 0;
        for (var i = first; i < end; i++)
            if (IsShown(i)) count += source.Clusters[items[i].Cluster].GlyphCount;
        if (count == 0) return;

        // Up to 256 glyphs stay on the stack, about 2.5 KB for both; longer runs use the heap.
        Span<ushort> glyphs = count <= 256 ? stackalloc ushort[count] : new ushort[count];
        Span<SKPoint> points = count <= 256 ? stackalloc SKPoint[count] : new SKPoint[count];
        var at = 0;
        for (var i = first; i < end; i++)
        {
            if (!IsShown(i)) continue;
            var cluster = source.Clusters[items[i].Cluster];
            // Centres the glyphs in the item's width, which may differ from their advance: a width
            // of 10 and an advance of 9 give 0.5 on each side.
            var inset = (items[i].Width * Scale - cluster.Advance * size) / 2;
            for (var g = cluster.Glyph; g < cluster.Glyph + cluster.GlyphCount; g++, at++)
            {
                glyphs[at] = source.Glyphs[g];
                points[at] = new(Places[i].X + inset + source.Offsets[g].X * size, Places[i].Y + source.Offsets[g].Y * size);
            }
        }
        using var font = source.Faces[FaceOf(first)].At(size, style.Lean);
        builder.AddPositionedRun(glyphs, font, points);
    }

    /// <summary>
    /// Control characters have items too, but whatever glyph the font has for them must not show.
    /// </summary>
    bool IsShown(int item) => !float.IsNaN(Places[item].X) && !char.IsControl(Text[items[item].Start]);

    void AddEllipsis(SKTextBlobBuilder builder)
    {
        if (!IsCut) return;
        var line = lines[^1];
        var (glyphs, span, width) = EllipsisOf(line);
        var size = style.Size * spans[span].Scale * Scale;
        var cap = CapHeightOf(line);
        // Places the ellipsis in the last part of the line's width, then moves it left by half of
        // what the slant adds at cap height: a lean of 0.2 and a cap height of 10 give 1.
        var x = Left(line) - style.Lean * cap / 2 + (line.Width - width) * Scale;
        // The baseline that centres capitals in the last line: with a height of 24 and a cap
        // height of 14, it is 5 above the bottom.
        var y = Top + Size.Y - (line.Height * Scale - cap) / 2;
        using var font = glyphs.Faces[0].At(size, style.Lean);
        builder.AddPositionedRun(glyphs.Glyphs, font, [.. glyphs.Offsets.Select(offset => new SKPoint(x + offset.X * size, y + offset.Y * size))]);
    }
}
