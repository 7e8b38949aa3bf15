using System.Numerics;

namespace Kiln;

/// <summary>
/// The second press of a double click is meant for what the first one touched. It doesn't press anything that has appeared under the
/// pointer since, such as the answer to a question that the user hasn't read yet.
/// </summary>
sealed class DoubleClickGuard
{
    /// <summary>Seconds that must have passed since the last press.</summary>
    public const double GuardSeconds = 0.5;

    /// <summary>In canvas units: what counts as the same place.</summary>
    const float Reach = 40;

    Press last = new(new(float.NaN), 0), current = new(new(float.NaN), 0);

    /// <param name="place">In pixels; null for keys, which are always intentional.</param>
    public void Begin(Vector2? place)
    {
        // Presses without effect don't make the next one wait longer.
        if (current is { IsRefused: false, Touched.Count: > 0 }) last = current;
        current = new(place ?? new(float.NaN), Time.UnscaledNow);
    }

    public bool Allows(Actor thing, double rest = GuardSeconds)
    {
        var isHasty = current.Time < last.Time + rest && Vector2.Distance(current.Place, last.Place) <= Reach * Canvas.PixelsPerUnit;
        var isMeant = !isHasty || last.Touched.Contains(thing);
        if (isMeant) current.Touched.Add(thing);
        else current.IsRefused = true;
        return isMeant;
    }

    sealed record Press(Vector2 Place, double Time)
    {
        public HashSet<Actor> Touched { get; } = [];
        public bool IsRefused { get; set; }
    }
}
