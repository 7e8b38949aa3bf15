namespace Vesk.Stadium;

/// <summary>Which of the eight frames a given number of icons use, from the front via the left, and which of them are the best places.</summary>
static class RingLayout
{
    static readonly int[][] frames = [[0], [0, 1], [0, 1, 7], [0, 1, 2, 7], [0, 1, 2, 6, 7], [0, 1, 2, 4, 6, 7], [0, 1, 2, 3, 5, 6, 7], [0, 1, 2, 3, 4, 5, 6, 7]];
    static readonly int[] best = [0, 1, 7, 2, 6, 3, 5, 4];

    public static int[] FramesOf(int icons) => frames[Math.Clamp(icons, 1, frames.Length) - 1];

    /// <summary>Puts the first in front, the next ones at his sides, the last behind him.</summary>
    public static List<T> Arrange<T>(IEnumerable<T> byRank)
    {
        var ranked = byRank.ToArray();
        if (ranked.Length == 0) return [];
        var used = FramesOf(ranked.Length);
        var order = best.Where(used.Contains).ToArray();
        var arranged = new T[ranked.Length];
        for (var i = 0; i < ranked.Length; i++) arranged[Array.IndexOf(used, order[i])] = ranked[i];
        return [.. arranged];
    }
}
