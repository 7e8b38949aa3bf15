using System.Collections.Frozen;

namespace Vesk.Content.People;

/// <summary>A part of a pose that clips key on its own: a few consecutive numbers of a <see cref="Pose"/>.</summary>
/// <param name="Twin">The same part on the other side; the channel itself if it is in the middle.</param>
/// <param name="Signs">The factors that mirror its numbers.</param>
sealed record Channel(string Name, int First, int Count, string Twin, float[] Signs)
{
    // In a mirror, channels in the middle shift and turn the other way; those at the sides only swap places.
    static readonly float[] sideways = [-1, 1, 1];
    static readonly float[] turning = [1, -1, -1];

    static readonly FrozenDictionary<string, Channel> all = Lay(
        ("hips", 3, sideways), ("hipsR", 3, turning), ("spine", 3, turning), ("chest", 3, turning), ("neck", 3, turning), ("head", 3, turning), ("root", 2, sideways[..2]),
        ("armR", 4, null), ("armL", 4, null), ("handR", 3, null), ("handL", 3, null), ("clavR", 2, null), ("clavL", 2, null),
        ("reachR", 7, null), ("reachL", 7, null), ("footR", 6, null), ("footL", 6, null),
        // Moves and turns the whole figure about its hips, for falls and flights.
        ("tumble", 6, [-1, 1, 1, 1, -1, -1]));

    public static int Total { get; } = all.Values.Sum(channel => channel.Count);

    public static IEnumerable<Channel> All => all.Values;

    public static Channel Of(string name) => all[name];

    static FrozenDictionary<string, Channel> Lay(params (string Name, int Count, float[]? Signs)[] channels)
    {
        var laid = new List<Channel>();
        foreach (var (name, count, signs) in channels)
        {
            var twin = signs != null ? name : name[..^1] + (name[^1] == 'R' ? 'L' : 'R');
            laid.Add(new(name, laid.Sum(channel => channel.Count), count, twin, signs ?? [.. Enumerable.Repeat(1f, count)]));
        }
        return laid.ToFrozenDictionary(channel => channel.Name);
    }
}
