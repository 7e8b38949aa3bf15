using System.Collections.Concurrent;
using Kiln;

namespace Vesk.Content;

/// <summary>
/// Everything that is loaded by its path: "ItemIcon/…", "SoundData/…". A provider makes it from the part after its prefix. Paths that
/// nobody declared give null; callers have their own fallbacks for that.
/// </summary>
public static class Assets
{
    static readonly ConcurrentDictionary<(Type, string), Provider> providers = new();
    static readonly ConcurrentDictionary<(Type, string), AssetSlot> slots = new();

    // Leaves cores for the main thread, the server and the sound.
    static readonly LatestFirst workers = new(Math.Max(1, Environment.ProcessorCount - 2));

    /// <summary>Keeps heavy things between runs. Without a folder it keeps nothing.</summary>
    public static AssetCache Cache { get; set; } = new(null);

    /// <summary>Declares who makes everything below a prefix, which ends with a slash. The longest matching prefix wins.</summary>
    /// <param name="make">
    /// Makes the thing from the rest of the path, or returns null if there is no such thing. Look the name up, never build a file path
    /// from it. Runs on any thread, usually once for each path.
    /// </param>
    /// <param name="heavy">Whether it may be collected once nobody uses it any more.</param>
    public static void Provide<T>(string prefix, Func<string, T?> make, bool heavy = false) where T : class =>
        providers[(typeof(T), prefix)] = new(make, heavy);

    /// <summary>Makes the asset on this thread, unless it exists already. For things that are quick to make.</summary>
    public static T? Load<T>(string path) where T : class => (T?)SlotOf(typeof(T), path)?.Get();

    /// <summary>Makes the asset on a worker thread. The task is already complete if the asset exists.</summary>
    public static Task<T?> LoadAsync<T>(string path) where T : class
    {
        if (SlotOf(typeof(T), path) is not { } slot) return Task.FromResult<T?>(null);
        if (slot.Peek() is T made) return Task.FromResult<T?>(made);
        return Task.Factory.StartNew(() => (T?)slot.Get(), CancellationToken.None, TaskCreationOptions.DenyChildAttach, workers);
    }

    static AssetSlot? SlotOf(Type type, string path)
    {
        if (slots.TryGetValue((type, path), out var known)) return known;
        for (var end = path.LastIndexOf('/'); end >= 0; end = end == 0 ? -1 : path.LastIndexOf('/', end - 1))
        {
            if (!providers.TryGetValue((type, path[..(end + 1)]), out var provider)) continue;
            return slots.GetOrAdd((type, path), key => new(() => Make(key, provider, path[(end + 1)..]), provider.Heavy));
        }
        return null;
    }

    static object? Make((Type, string Path) key, Provider provider, string name)
    {
        object? made = null;
        try
        {
            made = provider.Make(name);
        }
        catch (Exception e)
        {
            Log.Warn($"\"{key.Path}\" could not be made. {e}");
        }
        // Names may come from outside, so unknown ones must not take up memory.
        if (made == null) slots.TryRemove(key, out _);
        return made;
    }

    sealed record Provider(Func<string, object?> Make, bool Heavy);
}
