using System.Diagnostics;

namespace Vesk;

/// <summary>Lists as queues and stacks, and chance.</summary>
public static class ListExtensions
{
    public static void Enqueue<T>(this IList<T> list, T item) => list.Add(item);

    public static void Push<T>(this IList<T> list, T item) => list.Add(item);

    /// <summary>Takes the first one; an error if there is none.</summary>
    public static T Dequeue<T>(this IList<T> list) => list.Take(0);

    /// <summary>Takes the last one; an error if there is none.</summary>
    public static T Pop<T>(this IList<T> list) => list.Take(list.Count - 1);

    /// <summary>Removes all that match.</summary>
    public static void Remove<T>(this List<T> list, Predicate<T> predicate) => list.RemoveAll(predicate);

    /// <summary>Does nothing if one of the two places doesn't exist.</summary>
    public static void Swap<T>(this IList<T>? list, int indexA, int indexB)
    {
        if (list == null || indexA < 0 || indexB < 0 || indexA >= list.Count || indexB >= list.Count) return;
        (list[indexA], list[indexB]) = (list[indexB], list[indexA]);
    }

    public static bool IsDefinedAt<T>(this IList<T> list, int index) => index < list.Count;

    public static IList<T> Shuffle<T>(this IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--) list.Swap(i, Random.Shared.Next(i + 1));
        return list;
    }

    /// <summary>Any of them; an error if there is none.</summary>
    public static T GetAtRandom<T>(this IReadOnlyList<T> list)
    {
        if (list.Count == 0) Log.Error("リストが空です！");
        return list[Random.Shared.Next(list.Count)];
    }

    /// <summary>Writes all of them into one line of the log, while developing.</summary>
    [Conditional("DEBUG")]
    public static void Dump<T>(this IEnumerable<T> list) => Log.Info(string.Concat(list.Select(item => $"{item} ")));

    static T Take<T>(this IList<T> list, int index)
    {
        var item = list[index];
        list.RemoveAt(index);
        return item;
    }
}
