using System.Collections.Concurrent;
using Kiln;

namespace Vesk.Content.Cutscenes;

/// <summary>One footballer's part in a scene, worked out for his size: taller ones take longer steps.</summary>
/// <param name="Way">Moves the node that he stands on.</param>
/// <param name="Body">Moves the bones of his model.</param>
/// <param name="Rest">Lets him breathe for as long as the last picture is held; null if he has to stay as he is. Worked out when it comes to that.</param>
/// <param name="Hands">When he opens and closes his hands.</param>
public sealed record BodyTake(AnimationClip Way, AnimationClip Body, Lazy<AnimationClip?> Rest, IReadOnlyList<Cue> Hands)
{
    static readonly ConcurrentDictionary<(Role, int), Lazy<BodyTake>> takes = new();

    /// <summary>Takes some milliseconds at the first call, on any thread.</summary>
    /// <param name="size">How large his model is, 1 for the usual man.</param>
    public static BodyTake Get(Role role, double length, float size)
    {
        var steps = (int)MathF.Round(size * 200);
        return takes.GetOrAdd((role, steps), _ => new(() => new BodyBaker(role, (float)length, steps / 200f).Bake())).Value;
    }
}
