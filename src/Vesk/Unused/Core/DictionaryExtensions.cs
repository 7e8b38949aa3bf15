namespace Vesk;

public static class DictionaryExtensions
{
    /// <summary>Any of the values; an error if there is none.</summary>
    public static TValue ElementAtRandom<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue> map) => map.Values.ElementAt(Random.Shared.Next(map.Count));
}
