namespace Kiln;

/// <content>Lines of Japanese, which has no spaces between its words.</content>
sealed partial class TextLayout
{
    const float LineCost = 1000;

    /// <summary>
    /// Finds the cheapest way to break the text, from its last line up: never more lines than needed, then as few torn words as
    /// possible, then lines that are well filled and end at a pause or between phrases.
    /// </summary>
    Line[] BreakJapanese(float width)
    {
        var (endCosts, costs, ends) = (EndCosts(), new double[items.Length + 1], new int[items.Length + 1]);
        ends[^1] = items.Length;
        for (var first = items.Length - 1; first >= 0; first--)
        {
            var (used, end) = (0f, first);
            while (!EndsParagraph(end) && (end == first || IsSpace(end) || used + items[end].Width <= width + Tolerance))
            {
                used += items[end++].Width;
                if (endCosts[end] is not { } cost) continue;
                var empty = EndsParagraph(end) ? 0 : 1 - used / width;
                Consider(first, end, cost + empty * empty);
            }
            // An empty line, or a word that is wider than the line.
            if (ends[first] == 0) Consider(first, end, 0);
        }

        var result = new List<Line>();
        for (var first = 0; ; first = After(ends[first]))
        {
            result.Add(MakeLine(first, ends[first]));
            if (ends[first] == items.Length) return [.. result];
        }

        void Consider(int first, int end, float cost)
        {
            var whole = LineCost + cost + costs[After(end)];
            if (ends[first] == 0 || whole < costs[first]) (costs[first], ends[first]) = (whole, end);
        }

        int After(int end) => end < items.Length && EndsParagraph(end) ? end + 1 : end;
    }

    /// <summary>What it costs to end a line before each item; null where that isn't allowed.</summary>
    float?[] EndCosts()
    {
        var costs = new float?[items.Length + 1];
        for (var i = 1; i <= items.Length; i++)
        {
            if (EndsParagraph(i)) costs[i] = 0;
            // The end of a sentence is a better place than a comma.
            else if (!IsSpace(i) && MayBreakBefore(i)) costs[i] = EndCostAt(i) + (Text[items[i].Start - 1] == '、' ? 0.5f : 0);
        }
        return costs;
    }

    int EndCostAt(int item) => EndsParagraph(item) ? 0 : LineBreaks.CostOf(Text[items[item].Start - 1], Text[items[item].Start]);

    bool EndsParagraph(int item) => item == items.Length || Text[items[item].Start] == '\n';

    bool IsSpace(int item) => LineBreaks.IsBreakingSpace(Text[items[item].Start]);
}
