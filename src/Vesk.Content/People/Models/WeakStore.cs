using System.Collections.Concurrent;

namespace Vesk.Content.People;

/// <summary>Heavy things, shared by everybody who needs the same one and freed when nobody does any more.</summary>
sealed class WeakStore<TKey, T>(Func<TKey, T> make) where TKey : notnull where T : class
{
    readonly ConcurrentDictionary<TKey, WeakReference<T>> things = new();

    public T Get(TKey key)
    {
        if (things.TryGetValue(key, out var seen) && seen.TryGetTarget(out var known)) return known;
        foreach (var (other, gone) in things)
            if (!gone.TryGetTarget(out _)) things.TryRemove(new(other, gone));
        var made = make(key);
        things[key] = new(made);
        return made;
    }
}
