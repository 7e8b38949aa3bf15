using System.Collections.Concurrent;
using Kiln;

namespace Vesk.Content;

/// <summary>
/// Everything that is asked for by its path: "ItemIcon/…", "SoundData/…". A provider makes it from what follows its prefix.
/// None stands for what nobody declared; callers have their own fallbacks for that.
/// </summary>
public static class Assets
{
    static readonly ConcurrentDictionary<(Type, string), Provider> providers = new();
    static readonly ConcurrentDictionary<(Type, string), AssetSlot> slots = new();

    // Leaves room for the frame, the server and the sound.
    static readonly LatestFirst workers = new(Math.Max(1, Environment.ProcessorCount - 2));

    /// <summary>What heavy things are kept in between two runs. Without a folder nothing is kept.</summary>
    public static AssetCache Cache { get; set; } = new(null);

    /// <summary>
    /// Declares who makes what lies below a prefix, which ends with a slash; the longest one that fits is asked.
    /// </summary>
    /// <param name="make">
    /// Makes the thing from the rest of the path, or answers none if nobody declared it. Look the name up, never join it into a file path.
    /// Runs on any thread, once for each path.
    /// </param>
    /// <param name="heavy">Let go of it when nobody uses it any more.</param>
    public static void Provide<T>(string prefix, Func<string, T?> make, bool heavy = false) where T : class =>
        providers[(typeof(T), prefix)] = new(make, heavy);

    /// <summary>Made now, on this thread, unless it is there. For what is quickly made.</summary>
    public static T? Load<T>(string path) where T : class => (T?)SlotOf(typeof(T), path)?.Get();

    /// <summary>Made on a worker; a task that is done already if the thing is there.</summary>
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
        // Names may come from outside: what doesn't exist takes no memory.
        if (made == null) slots.TryRemove(key, out _);
        return made;
    }

    sealed record Provider(Func<string, object?> Make, bool Heavy);
}
