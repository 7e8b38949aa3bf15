/*
 * Wraps an array so that two lists with equal items in the same order are equal and hash alike,
 * which an array by itself doesn't offer.
 */
using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;

namespace Vesk.Contract.Generator;

/// <summary>A list compared by content, so that unchanged models don't generate their code again.</summary>
readonly struct EquatableArray<T>(IEnumerable<T> items) : IReadOnlyList<T>, IEquatable<EquatableArray<T>>
{
    readonly T[]? items = items.ToArray();

    /// <summary>
    /// A default value skips the constructor and leaves the field null; it then acts as an empty
    /// list, equal to any other empty one.
    /// </summary>
    T[] Items => items ?? [];

    public int Count => Items.Length;

    public T this[int index] => Items[index];

    public bool Equals(EquatableArray<T> other) => Items.SequenceEqual(other.Items);

    public override bool Equals(object? obj) => obj is EquatableArray<T> other && Equals(other);

    public override int GetHashCode() => Items.Aggregate(17, (hash, item) => unchecked(hash * 31 + item!.GetHashCode()));

    public IEnumerator<T> GetEnumerator() => ((IEnumerable<T>)Items).GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
