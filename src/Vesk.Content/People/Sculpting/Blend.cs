using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vesk.Content.People;

enum JoinMode : byte
{
    Add,
    Cut,
    Keep
}

/// <summary>One solid of a <see cref="Blend"/> and how it joins those before it.</summary>
/// <param name="Softness">How far the join is rounded.</param>
/// <param name="Mirrored">It stands on both sides of the figure.</param>
/// <param name="Shades">Whether it bends the surface's light, or only its outline.</param>
sealed record BlendStep(Solid Solid, JoinMode JoinMode, float Softness, bool Mirrored, bool Shades, bool IsEar)
{
    public float Distance(Vector3 p)
    {
        var distance = Solid.Distance(p);
        return Mirrored ? MathF.Min(distance, Solid.Distance(p with { X = -p.X })) : distance;
    }

    public float Join(float before, float own) => JoinMode switch
    {
        JoinMode.Add => SoftMin(before, own, Softness),
        JoinMode.Cut => -SoftMin(-before, own, Softness),
        _ => -SoftMin(-before, -own, Softness)
    };

    /// <summary>How far it is from having any effect on the surface at this point.</summary>
    public float Idleness(float before, float own) => JoinMode switch
    {
        JoinMode.Add => own - before,
        JoinMode.Cut => own + before,
        _ => before - own
    } - Softness;

    static float SoftMin(float a, float b, float k)
    {
        var h = k - MathF.Abs(a - b);
        return h <= 0 ? MathF.Min(a, b) : MathF.Min(a, b) - h * h / (4 * k);
    }
}

/// <summary>
/// Solids melted together one after the other. Sculpting is over before the runtime has warmed up, so its hot
/// methods are fully optimised from the start.
/// </summary>
sealed class Blend(BlendStep[] steps)
{
    const float Nowhere = 1000;

    /// <summary>How much faster these distances may grow than the real ones.</summary>
    public const float Steepness = 1.25f;

    public BlendStep[] Steps => steps;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float Distance(Vector3 p)
    {
        var distance = Nowhere;
        foreach (var step in steps) distance = step.Join(distance, step.Distance(p));
        return distance;
    }

    public Vector3 Gradient(Vector3 p, float reach)
    {
        var (x, y, z) = (new Vector3(reach, 0, 0), new Vector3(0, reach, 0), new Vector3(0, 0, reach));
        return new Vector3(Distance(p + x) - Distance(p - x), Distance(p + y) - Distance(p - y), Distance(p + z) - Distance(p - z)) / (2 * reach);
    }

    /// <summary>The same surface within a ball, without the solids that have no say there.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public Blend Within(Vector3 centre, float radius, out float distance)
    {
        distance = Nowhere;
        var kept = new BlendStep[steps.Length];
        var count = 0;
        foreach (var step in steps)
        {
            var own = step.Distance(centre);
            var idle = step.Idleness(distance, own) > 2 * Steepness * radius;
            distance = step.Join(distance, own);
            if (!idle) kept[count++] = step;
        }
        return count == steps.Length ? this : new(kept[..count]);
    }

    public Blend Where(Func<BlendStep, bool> chosen) => steps.All(chosen) ? this : new([.. steps.Where(chosen)]);
}
