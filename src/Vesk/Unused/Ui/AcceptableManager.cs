using System.Numerics;

namespace Vesk;

/// <summary>Finds the slot onto which something is dropped.</summary>
public sealed class AcceptableManager : Component
{
    /// <summary>Takes everything that is dropped on it, also where other slots lie.</summary>
    public AcceptableObject? Pool { get; init; }

    public required IReadOnlyList<AcceptableObject> Acceptables { get; init; }

    /// <param name="place">Of the screen, in pixels.</param>
    /// <returns>The slot whose middle is nearest if it lies there, else none.</returns>
    public AcceptableObject? Check(Vector2 place)
    {
        if (Pool is { Actor.Active: true } && Pool.Check(place)) return Pool;
        return Acceptables.MinBy(slot => slot.CalcLength(place)) is { } nearest && nearest.Check(place) ? nearest : null;
    }
}
