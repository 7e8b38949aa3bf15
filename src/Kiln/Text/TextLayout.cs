using System.Numerics;

namespace Kiln;

/// <summary>A text broken into lines. It is measured at once; glyphs for drawing are made on first use.</summary>
sealed partial class TextLayout
{
    const float Tolerance = 0.01f;
    const float ShrinkStep = 0.96f;

    readonly TextStyle style;
    readonly TextSpan[] spans;
    readonly ShapedText[] shaped;
    readonly Item[] items;
    readonly Vector2 box;
    readonly Line[]? spareLines;
    readonly Vector2[]? sparePlaces;
    Line[] lines;

    /// <param name="box">The rectangle to fit into. Its width only matters for texts that wrap, shrink or are cut.</param>
    /// <param name="before">A layout that is no longer needed: its arrays are reused where they fit, as they do for running numbers.</param>
    public TextLayout(string text, TextSpan[] spans, TextStyle style, Vector2 box, TextLayout? before = null)
    {
        (Text, this.spans, this.style, this.box) = (text, spans, style, box);
        shaped = Take(before?.shaped, spans.Length);
        for (var i = 0; i < spans.Length; i++)
        {
            var part = spans.Length == 1 ? text : text.Substring(spans[i].Start, spans[i].Length);
            shaped[i] = Shaping.Shape(part, spans[i].Font);
        }
        items = MakeItems(before?.items);
        (spareLines, sparePlaces) = (before?.lines, before?.places);
        lines = Fit();
        Size = new Vector2(WidthOf(lines), HeightOf(lines)) * Scale;
    }

    public string Text { get; }

    /// <summary>By how much it was shrunk.</summary>
    public float Scale { get; private set; } = 1;

    public bool IsCut { get; private set; }

    public int LineCount => lines.Length;

    /// <summary>How badly its lines end: 0 if each ends at a line break, a space or a pause.</summary>
    public int EndCost => LineBreaks.IsJapanese(Text) ? EndCostOf(lines) : Math.Min(1, EndCostOf(lines));

    public Vector2 Size { get; }

    /// <summary>The width of its longest line if nothing wrapped or shrank.</summary>
    public float NaturalWidth
    {
        get
        {
            var (longest, line) = (0f, 0f);
            foreach (var item in items)
            {
                line = Text[item.Start] == '\n' ? 0 : line + item.Width;
                longest = MathF.Max(longest, line);
            }
            return longest;
        }
    }

    /// <summary>Characters that stay together, with their width at full size.</summary>
    readonly record struct Item(int Span, int Cluster, int Start, int Length, float Width);

    /// <param name="End">After its last item.</param>
    /// <param name="Width">Without trailing spaces, at full size.</param>
    readonly record struct Line(int First, int End, float Width, float Height);

    static T[] Take<T>(T[]? spare, int length) => spare?.Length == length ? spare : new T[length];

    static float WidthOf(Line[] lines)
    {
        var widest = 0f;
        foreach (var line in lines) widest = MathF.Max(widest, line.Width);
        return widest;
    }

    static float HeightOf(Line[] lines)
    {
        var height = 0f;
        foreach (var line in lines) height += line.Height;
        return height;
    }

    Item[] MakeItems(Item[]? spare)
    {
        var (count, at) = (0, 0);
        foreach (var part in shaped) count += part.Clusters.Length;
        var result = Take(spare, count);
        for (var i = 0; i < shaped.Length; i++)
        {
            var size = style.Size * spans[i].Scale;
            var clusters = shaped[i].Clusters;
            for (var c = 0; c < clusters.Length; c++)
            {
                var start = spans[i].Start + clusters[c].Start;
                var advance = style.DigitWidth > 0 && char.IsAsciiDigit(Text[start]) ? style.DigitWidth : clusters[c].Advance;
                result[at++] = new(i, c, start, clusters[c].Length, advance * size);
            }
        }
        return result;
    }

    Line[] Fit()
    {
        var smallest = style.MinSize > 0 ? MathF.Min(1, style.MinSize / style.Size) : 1;
        var width = MathF.Max(0, box.X);
        if (!style.Wraps || style.ShrinksFirst)
        {
            var single = Break(float.PositiveInfinity, out _);
            var needed = WidthOf(single);
            var scale = needed > width + Tolerance ? width / needed : 1;
            if (!style.Wraps || scale >= smallest)
            {
                Scale = MathF.Max(scale, smallest);
                return Cut(single, width);
            }
        }
        if (smallest >= 1) return Cut(Break(width, out _), width);

        for (Scale = 1; ; Scale = MathF.Max(smallest, Scale * ShrinkStep))
        {
            var broken = Break(width / Scale, out var tornWord);
            var fits = !tornWord && !IsTooLong(broken)
                && (broken.Length == 1 || HeightOf(broken) * Scale <= box.Y + Tolerance);
            if (fits || Scale <= smallest) return Cut(broken, width);
        }
    }

    /// <summary>
    /// Lines of Chinese end at a pause if that needs no extra lines: always if they are centred, otherwise only if the last character
    /// would stand alone. Words of a Japanese name are only split when the text can't shrink any further.
    /// </summary>
    Line[] Break(float width, out bool tornWord)
    {
        var full = Break(width, false, out tornWord);
        if (full.Length == 1) return full;
        if (LineBreaks.IsJapanese(Text))
        {
            // Whatever is cut off anyway shows as much as possible.
            if (IsTooLong(full)) return full;
            var best = BreakJapanese(width);
            tornWord |= LineBreaks.IsName(Text) && EndCostOf(best) > 0;
            return best;
        }
        if (!LineBreaks.HasPauses(Text)) return full;
        if (style.Align != TextAlign.Center && items.Skip(full[^1].First).Count(item => char.IsLetterOrDigit(Text[item.Start])) > 1) return full;
        var calm = Break(width, true, out _);
        return calm.Length > full.Length ? full : calm;
    }

    /// <summary>Whether the last lines have to be cut off.</summary>
    bool IsTooLong(Line[] broken) => style.MaxLines > 0 && broken.Length > style.MaxLines;

    int EndCostOf(Line[] broken) => broken.SkipLast(1).Sum(line => EndCostAt(line.End));

    Line[] Break(float width, bool atPauses, out bool tornWord)
    {
        tornWord = false;
        if (FitsOneLine(width))
        {
            var only = Take(spareLines, 1);
            only[0] = MakeLine(0, items.Length);
            return only;
        }
        var result = new List<Line>(1);
        var (first, lastBreak, lastPause, used) = (0, -1, -1, 0f);
        for (var i = 0; i < items.Length; i++)
        {
            var letter = Text[items[i].Start];
            if (letter == '\n')
            {
                result.Add(MakeLine(first, i));
                (first, lastBreak, lastPause, used) = (i + 1, -1, -1, 0);
                continue;
            }
            if (!LineBreaks.IsBreakingSpace(letter))
            {
                if (i > first && MayBreakBefore(i)) lastBreak = i;
                if (atPauses && lastBreak == i && LineBreaks.IsPause(Text[items[i].Start - 1])) lastPause = i;
                if (i > first && used + items[i].Width > width + Tolerance)
                {
                    var end = lastPause > first ? lastPause : lastBreak > first ? lastBreak : i;
                    tornWord |= lastBreak <= first;
                    result.Add(MakeLine(first, end));
                    (first, lastBreak, lastPause, used) = (end, -1, -1, 0);
                    i = end - 1;
                    continue;
                }
                if (i == first && items[i].Width > width + Tolerance) tornWord = true;
            }
            used += items[i].Width;
        }
        result.Add(MakeLine(first, items.Length));
        return [.. result];
    }

    bool FitsOneLine(float width)
    {
        if (Text.Contains('\n')) return false;
        if (float.IsPositiveInfinity(width)) return true;
        var used = 0f;
        foreach (var item in items) used += item.Width;
        return used <= width;
    }

    bool MayBreakBefore(int item)
    {
        var at = items[item].Start;
        return LineBreaks.IsBreakingSpace(Text[at - 1]) || LineBreaks.Between(Text[at - 1], Text[at]) && !LineBreaks.IsShortEnd(Text, at);
    }

    Line MakeLine(int first, int end)
    {
        var last = end;
        while (last > first && LineBreaks.IsBreakingSpace(Text[items[last - 1].Start])) last--;
        var width = 0f;
        for (var i = first; i < last; i++) width += items[i].Width;
        return new(first, end, width, HeightOf(first, end));
    }

    float HeightOf(int first, int end)
    {
        var height = 0f;
        var from = first < items.Length ? items[first].Span : shaped.Length - 1;
        var to = end > first ? items[end - 1].Span : from;
        for (var i = from; i <= to; i++)
        {
            var share = style.LineHeight > 0 ? style.LineHeight : spans[i].Font.LineHeightOf(shaped[i]);
            height = MathF.Max(height, share * style.Size * spans[i].Scale);
        }
        return height;
    }

    /// <summary>Ends the last allowed line with an ellipsis if the text doesn't fit.</summary>
    Line[] Cut(Line[] all, float width)
    {
        if (style.MaxLines == 0) return all;
        var kept = all.Length > style.MaxLines ? all[..style.MaxLines] : all;
        var last = kept[^1];
        if (kept.Length == all.Length && last.Width * Scale <= width + Tolerance) return all;

        IsCut = true;
        var room = width / Scale - EllipsisOf(last).Width;
        var (end, used) = (last.First, 0f);
        while (end < last.End && used + items[end].Width <= room + Tolerance) used += items[end++].Width;
        while (end > last.First && LineBreaks.IsBreakingSpace(Text[items[end - 1].Start])) used -= items[--end].Width;
        kept[^1] = last with { End = end, Width = used + EllipsisOf(last).Width };
        return kept;
    }

    (ShapedText Glyphs, int Span, float Width) EllipsisOf(Line line)
    {
        var span = line.First < items.Length ? items[line.First].Span : 0;
        var glyphs = Shaping.Shape("…", spans[span].Font);
        return (glyphs, span, glyphs.Clusters.Sum(cluster => cluster.Advance) * style.Size * spans[span].Scale);
    }
}
