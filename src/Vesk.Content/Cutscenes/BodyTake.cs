using Kiln;

namespace Vesk.Content.Cutscenes;

/// <summary>One footballer's part in a scene, worked out for his size: taller ones take longer steps.</summary>
/// <param name="Way">Moves the node that he stands on.</param>
/// <param name="Body">Moves the bones of his model.</param>
/// <param name="Rest">Lets him breathe for as long as the last picture is held; null if he has to stay as he is. Worked out when it comes to that.</param>
/// <param name="Hands">When he opens and closes his hands.</param>
public sealed record BodyTake(AnimationClip Way, AnimationClip Body, Lazy<AnimationClip?> Rest, IReadOnlyList<Cue> Hands)
{
    /// <summary>Some 10 MB. Twice as many are kept at most: who isn't asked for while so many others are is worked out anew.</summary>
    const int Many = 400;

    static readonly Lock gate = new();
    static Dictionary<(Role, int), Lazy<BodyTake>> takes = [];
    static Dictionary<(Role, int), Lazy<BodyTake>> olderTakes = [];

    /// <summary>Takes some milliseconds at the first call, on any thread.</summary>
    /// <param name="size">How large his model is, 1 for the usual man.</param>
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
