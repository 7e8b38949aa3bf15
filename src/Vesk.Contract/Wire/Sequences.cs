namespace Vesk.Contract;

/// <summary>Compares the collections of records, for their equality.</summary>
static class Sequences
{
    public static bool Equal<T>(IEnumerable<T>? a, IEnumerable<T>? b) =>
        a is null || b is null ? a is null && b is null : a.SequenceEqual(b);
}
