/*
 * Turns a way, a function from a share between 0 and 1 to a point of the site, into streets. Lay
 * samples the water along it, Above and Border find the stretches to pave, and Line makes a
 * polyline of each. Avenues become land and bridge pieces in turn, while other ways keep only what
 * lies beyond the promenade's middle.
 */
using System.Numerics;

namespace Vesk.Town.Plan;

/// <summary>Lays streets on the ground. Avenues cross the river, all other streets end at the promenade on its bank.</summary>
static class Paving
{
    /// <summary>From the bank to the middle of the promenade.</summary>
    public const float Promenade = 14;

    const float LongestBridge = 170;

    public static void Lay(Site site, StreetKind kind, Func<float, Vector2> way, List<Street> streets)
    {
        // Two chords through the middle, so a curved way comes out a little short. It converts
        // shares to metres and sets one sample per 12 m or so.
        var length = Vector2.Distance(way(0), way(0.5f)) + Vector2.Distance(way(0.5f), way(1));
        if (kind is StreetKind.Primary or StreetKind.Secondary)
        {
            var bridges = Stretches(share => -site.SpotAt(way(share)).WaterDistance);
            // A single crossing of 170 m or more rules out all bridges, and the avenue then ends
            // at the promenades too. Without water the list is empty and passes, so the way is
            // added whole.
            if (bridges.TrueForAll(bridge => (bridge.To - bridge.From) * length < LongestBridge))
            {
                var reached = 0f;
                foreach (var (from, to) in bridges)
                {
                    Add(reached, from);
                    Add(from, to, isBridge: true);
                    reached = to;
                }
                Add(reached, 1);
                return;
            }
        }

        foreach (var (from, to) in Stretches(share => site.SpotAt(way(share)).WaterDistance - Promenade)) Add(from, to);

        void Add(float from, float to, bool isBridge = false)
        {
            // Drops the empty piece that arises where an avenue starts or ends in water, such as 0
            // to 0.
            if (from < to) streets.Add(new(kind, Line(way, from, to), isBridge));
        }

        List<(float From, float To)> Stretches(Func<float, double> height) => Above(height, (int)Math.Ceiling(length / 12));
    }

    /// <summary>Where between 0 and 1 the height is positive.</summary>
    static List<(float From, float To)> Above(Func<float, double> height, int steps)
    {
        var stretches = new List<(float, float)>();
        var wasAbove = height(0) > 0;
        var from = 0f;
        for (var step = 1; step <= steps; step++)
        {
            var isAbove = height((float)step / steps) > 0;
            if (isAbove == wasAbove) continue;
            var border = Border(height, (step - 1f) / steps, (float)step / steps, wasAbove);
            if (wasAbove) stretches.Add((from, border));
            (wasAbove, from) = (isAbove, border);
        }
        if (wasAbove) stretches.Add((from, 1));
        return stretches;
    }

    static float Border(Func<float, double> height, float low, float high, bool lowIsAbove)
    {
        for (var i = 0; i < 8; i++)
        {
            var middle = (low + high) / 2;
            if (height(middle) > 0 == lowIsAbove) low = middle;
            else high = middle;
        }
        // Eight halvings narrow a step of 12 m to about 5 cm.
        return high;
    }

    /// <summary>The fewest points that keep the line within a hand's breadth of the way.</summary>
    static Vector2[] Line(Func<float, Vector2> way, float from, float to)
    {
        var line = new List<Vector2> { way(from) };
        var middle = (from + to) / 2;
        // Split once beforehand, as the middle of an even S-bend lies on its chord and would pass
        // for straight.
        Continue(from, middle);
        Continue(middle, to);
        return [.. line];

        void Continue(float start, float end)
        {
            Vector2 first = line[^1], last = way(end);
            var half = (start + end) / 2;
            if (Vector2.Distance(way(half), (first + last) / 2) > 0.15f)
            {
                // The earlier half goes first, because the next call takes the last point added as
                // its start.
                Continue(start, half);
                Continue(half, end);
            }
            else
            {
                line.Add(last);
            }
        }
    }
}
