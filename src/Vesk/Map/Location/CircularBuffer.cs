/*
 * Keeps the newest values in a fixed array that Add overwrites in a circle, while the indexer
 * counts back from the newest.
 */
using System.Collections;

namespace Vesk.Map;

/// <summary>The last few of many, the newest first. What doesn't fit any more is forgotten.</summary>
sealed class CircularBuffer<T>(int capacity) : IReadOnlyList<T>
{
    readonly T[] buffer = capacity > 0 ? new T[capacity] : throw new ArgumentOutOfRangeException(nameof(capacity), "must be positive");
    int head;

    public int Count { get; private set; }

    /// <summary>
    /// With capacity 3 and four values added, head is 1; index 2 reads slot (1 - 2 + 3) % 3 = 2,
    /// the second value.
    /// </summary>
    public T this[int index] =>
        index >= 0 && index < Count ? buffer[(head - index + buffer.Length) % buffer.Length] : throw new ArgumentOutOfRangeException($"index: {index}");

    public void Add(T item)
    {
        head = (head + 1) % buffer.Length;
        buffer[head] = item;
        Count = Math.Min(Count + 1, buffer.Length);
    }

    public IEnumerator<T> GetEnumerator()
    {
        for (var i = 0; i < Count; i++) yield return this[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
