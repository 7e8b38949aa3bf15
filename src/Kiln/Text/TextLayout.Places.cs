/*
 * Turns the lines that the constructor broke into positions, and answers caret, selection and
 * hit-test queries from them. Place runs on the first read of Places and lays out every line; the
 * queries then take x from its result. Heights are not stored: each query starts at Top and adds
 * up line heights in the same way as Place, so these sums must stay in step. Items and lines hold
 * widths and heights at full size, so each is multiplied by Scale here.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Where everything is, from the rectangle's upper left corner, y down.</summary>
sealed partial class TextLayout
{
    Vector2[]? places;

    /// <summary>Where each item starts on the baseline; NaN for those that aren't shown.</summary>
    Vector2[] Places => places ??= Place();

    /// <summary>
    /// Negative when the text is taller than the box: in the middle it then sticks out equally
    /// above and below.
    /// </summary>
    float Top => style.Anchor switch
    {
        TextAnchor.Top => 0,
        TextAnchor.Middle => (box.Y - Size.Y) / 2,
        _ => box.Y - Size.Y
    };

    /// <summary>The caret's place before a character: the top of its line and the line's height.</summary>
    public (Vector2 Top, float Height) CaretAt(int letter)
    {
        var top = Top;
        for (var i = 0; i < lines.Length; i++)
        {
            var line = lines[i];
            var end = line.End < items.Length ? items[line.End].Start : Text.Length;
            // At a wrap, the index where the line ends belongs to the next line; before a line
            // break, it stays on the line that the break ends.
            var isHere = letter < end || i == lines.Length - 1 || letter == end && Text[end] == '\n';
            if (isHere) return (new(CaretX(line, letter), top), line.Height * Scale);
            top += line.Height * Scale;
        }
        return (new(0, top), 0);
    }

    /// <summary>The rectangles that a part of the text fills, one per line.</summary>
    public IEnumerable<(Vector2 Top, Vector2 Size)> LinesOf(int start, int end)
    {
        var top = Top;
        foreach (var line in lines)
        {
            var height = line.Height * Scale;
            var (first, last) = (float.NaN, 0f);
            for (var i = line.First; i < line.End; i++)
            {
                // An item that the range only touches counts whole: one covering 3 and 4 is
                // included for a start of 4, but not of 5.
                if (items[i].Start + items[i].Length <= start || items[i].Start >= end || float.IsNaN(Places[i].X)) continue;
                if (float.IsNaN(first)) first = Places[i].X;
                last = Places[i].X + items[i].Width * Scale;
            }
            if (!float.IsNaN(first)) yield return (new(first, top), new(last - first, height));
            top += height;
        }
    }

    /// <summary>The gap between characters that is nearest to a point.</summary>
    public int LetterAt(Vector2 point)
    {
        var bottom = Top;
        for (var i = 0; i < lines.Length; i++)
        {
            bottom += lines[i].Height * Scale;
            if (point.Y < bottom || i == lines.Length - 1) return LetterAt(lines[i], point.X);
        }
        return 0;
    }

    int LetterAt(Line line, float x)
    {
        for (var i = line.First; i < line.End; i++)
        {
            // Characters share their item's width evenly. With 3 in a width of 30, x = 14 lies
            // before the second one's middle at 15, so the result is Start + 1.
            var step = items[i].Width * Scale / Math.Max(1, items[i].Length);
            for (var letter = 0; letter < items[i].Length; letter++)
                if (x < Places[i].X + step * (letter + 0.5f)) return items[i].Start + letter;
        }
        return line.End < items.Length ? items[line.End].Start : Text.Length;
    }

    float CaretX(Line line, int letter)
    {
        for (var i = line.First; i < line.End; i++)
            if (letter < items[i].Start + items[i].Length)
                return Places[i].X + items[i].Width * Scale * (letter - items[i].Start) / Math.Max(1, items[i].Length);
        return line.End > line.First ? Places[line.End - 1].X + items[line.End - 1].Width * Scale : Left(line);
    }

    /// <summary>
    /// Trailing spaces aren't in the line's width, so they don't shift centred or right-aligned
    /// text.
    /// </summary>
    float Left(Line line) => style.Align switch
    {
        TextAlign.Left => 0,
        TextAlign.Center => (box.X - line.Width * Scale) / 2,
        _ => box.X - line.Width * Scale
    };

    Vector2[] Place()
    {
        var result = Take(sparePlaces, items.Length);
        // A reused array still holds old positions; line breaks and items that were cut off get no
        // new ones and must stay NaN.
        Array.Fill(result, new(float.NaN));
        var top = Top;
        foreach (var line in lines)
        {
            var height = line.Height * Scale;
            var cap = CapHeightOf(line);
            // The baseline: with height 40 and capitals of 20 it is 30 down, leaving 10 above and
            // below.
            PlaceLine(result, line, new(Left(line) - style.Lean * cap / 2, top + (height + cap) / 2));
            top += height;
        }
        return result;
    }

    /// <summary>Capitals are centred vertically within their line.</summary>
    float CapHeightOf(Line line)
    {
        // The empty line after a final line break has no item, so the first span serves.
        var span = line.First < items.Length ? items[line.First].Span : 0;
        return spans[span].Font.CapHeight * style.Size * spans[span].Scale * Scale;
    }

    void PlaceLine(Vector2[] result, Line line, Vector2 pen)
    {
        for (var i = line.First; i < line.End;)
        {
            // Takes one item, or a whole run of items that read from the right.
            var (end, width) = (i, 0f);
            while (end < line.End && (end == i || IsFromRight(end) && IsFromRight(i))) width += items[end++].Width * Scale;
            // Such a run fills from its right edge: widths 10 and 20 from pen 0 land at 20 and 0.
            for (var x = pen.X + (IsFromRight(i) ? width : 0); i < end; i++)
            {
                if (IsFromRight(i)) x -= items[i].Width * Scale;
                result[i] = new(x, pen.Y);
            }
            pen.X += width;
        }
    }

    bool IsFromRight(int item) => shaped[items[item].Span].Clusters[items[item].Cluster].IsFromRight;
}
