using Kiln;

namespace Vesk.Content.Cutscenes;

/// <summary>One footballer's part in a scene, worked out for his size: taller ones take longer steps.</summary>
/// <param name="Way">Moves the node that he stands on.</param>
/// <param name="Body">Moves the bones of his model.</param>
/// <param name="Rest">Lets him breathe while the last frame is held; null if he has to freeze. Only worked out when it is needed.</param>
/// <param name="Hands">When he opens and closes his hands.</param>
public sealed record BodyTake(AnimationClip Way, AnimationClip Body, Lazy<AnimationClip?> Rest, IReadOnlyList<Cue> Hands)
{
    /// <summary>The takes in each generation, some 10 MB. One unused for a whole generation is worked out again.</summary>
    const int Many = 400;

    static readonly Lock gate = new();
    static Dictionary<(Role, int), Lazy<BodyTake>> takes = [];
    static Dictionary<(Role, int), Lazy<BodyTake>> olderTakes = [];

    /// <summary>Can be called on any thread. The first call takes some milliseconds.</summary>
    /// <param name="size">The scale of his model, 1 for an average man.</param>
    public static BodyTake Get(Role role, double length, float size)
    {
        var steps = (int)MathF.Round(size * 200);
        return Find((role, steps), () => new BodyBaker(role, (float)length, steps / 200f).Bake()).Value;
    }

    static Lazy<BodyTake> Find((Role, int) key, Func<BodyTake> bake)
    {
        lock (gate)
        {
            if (takes.TryGetValue(key, out var take)) return take;
            take = olderTakes.GetValueOrDefault(key) ?? new(bake);
            if (takes.Count == Many) (olderTakes, takes) = (takes, []);
            return takes[key] = take;
        }
    }
}
