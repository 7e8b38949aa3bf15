namespace Vesk.Server;

/// <summary>Random draws that are always the same for the same seeds, for everybody and after every restart.</summary>
struct Dice(ulong seed, ulong draw)
{
    ulong state = Mix(seed ^ Mix(draw));

    public static ulong Mix(ulong value)
    {
        value = (value ^ value >> 30) * 0xBF58476D1CE4E5B9;
        value = (value ^ value >> 27) * 0x94D049BB133111EB;
        return value ^ value >> 31;
    }

    public ulong Next() => Mix(state += 0x9E3779B97F4A7C15);

    /// <summary>From 0 up to, not including, the limit.</summary>
    public int Next(int limit) => (int)(Next() % (ulong)limit);

    /// <summary>A random index, weighted by these numbers.</summary>
    public int NextOf(ReadOnlySpan<int> weights)
    {
        var total = 0;
        foreach (var weight in weights)
            total += weight;
        var rest = Next(total);
        var index = 0;
        while (rest >= weights[index])
            rest -= weights[index++];
        return index;
    }
}
