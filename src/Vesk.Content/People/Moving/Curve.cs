/*
 * Interpolates the keys of one channel. Read finds the keys on both sides of a time and blends
 * each number in Smooth, whose slopes come from Slope and Rise; Plant then replaces the place of a
 * foot that is on the ground at both keys. Key indices may run past either end, where Wrap and
 * TimeOf map them to the neighbouring round of a loop.
 */
namespace Vesk.Content.People;

/// <summary>One channel of a clip over time. It never overshoots its keys, so no foot sinks into the grass.</summary>
sealed class Curve
{
    const float Grounded = 0.02f;
    const float LongestSlide = 0.012f;

    readonly float[] times;
    readonly float[][] values;
    readonly float loop;
    readonly bool startsMoving;
    readonly FeetOn feet;

    /// <param name="loop">The length of a clip that loops, otherwise 0.</param>
    /// <param name="startsMoving">The clip takes over from a run.</param>
    public Curve(IEnumerable<(float Time, float[] Values)> keys, float loop, bool startsMoving, FeetOn feet)
    {
        // A clip with a mirrored second half delivers its keys out of order, but Read looks for
        // the first later one.
        var sorted = keys.OrderBy(key => key.Time).ToArray();
        times = [.. sorted.Select(key => key.Time)];
        values = [.. sorted.Select(key => key.Values)];
        (this.loop, this.startsMoving, this.feet) = (loop, startsMoving, feet);
    }

    public enum FeetOn
    {
        /// <summary>The channel isn't a foot.</summary>
        Nothing,

        /// <summary>The ground runs backwards below the figure.</summary>
        RunningGround,
        StandingGround
    }

    public void Read(float time, Span<float> into)
    {
        var next = Array.FindIndex(times, t => t > time);
        if (loop == 0 && (next == 0 || next < 0))
        {
            values[next < 0 ? ^1 : 0].CopyTo(into);
            return;
        }
        // In a loop with one key, Rise would divide by a stretch of length 0.
        if (times.Length == 1)
        {
            values[0].CopyTo(into);
            return;
        }
        if (next < 0) next = times.Length;
        var (from, to) = (values[Wrap(next - 1)], values[Wrap(next)]);
        // In a loop of length 1 with keys at 0.2 and 0.7, time 0.9 lies between 0.7 and 1.2, a
        // share of 0.4.
        var (start, end) = (TimeOf(next - 1), TimeOf(next));
        var share = (time - start) / (end - start);
        for (var i = 0; i < into.Length; i++) into[i] = Smooth(next, i, share);
        if (feet != FeetOn.Nothing && from[1] < Grounded && to[1] < Grounded) Plant(from, to, share, into);
    }

    /// <summary>
    /// Moves the foot in a straight line, evenly like the ground that runs below it; on standing
    /// ground a longer way becomes an eased step. The foot's angles stay as Smooth left them.
    /// </summary>
    void Plant(float[] from, float[] to, float share, Span<float> into)
    {
        var way = MathF.Sqrt((to[0] - from[0]) * (to[0] - from[0]) + (to[2] - from[2]) * (to[2] - from[2]));
        var steps = feet == FeetOn.StandingGround && way > LongestSlide;
        if (steps) share = share * share * (3 - 2 * share);
        for (var i = 0; i < 3; i++) into[i] = from[i] + (to[i] - from[i]) * share;
        // The lift peaks halfway: a step of 0.1 rises by 0.06.
        if (steps) into[1] += Math.Clamp(0.6f * way, 0.02f, 0.07f) * 4 * share * (1 - share);
    }

    float Smooth(int next, int i, float s)
    {
        var (from, to) = (values[Wrap(next - 1)][i], values[Wrap(next)][i]);
        var length = TimeOf(next) - TimeOf(next - 1);
        var (leave, arrive) = (Slope(next - 1, i) * length, Slope(next, i) * length);
        var (s2, s3) = (s * s, s * s * s);
        return (2 * s3 - 3 * s2 + 1) * from + (s3 - 2 * s2 + s) * leave + (3 * s2 - 2 * s3) * to + (s3 - s2) * arrive;
    }

    /// <summary>
    /// The harmonic mean leans to the flatter side: rises of 1 and 3 give 1.5. Rises of 1 and -2
    /// give 0, so the curve is level where it turns back.
    /// </summary>
    float Slope(int key, int i)
    {
        if (loop == 0 && key == times.Length - 1) return 0;
        if (loop == 0 && key == 0) return startsMoving ? Rise(1, i) : 0;
        var (before, after) = (Rise(key, i), Rise(key + 1, i));
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }

    /// <summary>The mean slope of the stretch that ends at a key.</summary>
    float Rise(int key, int i) => (values[Wrap(key)][i] - values[Wrap(key - 1)][i]) / (TimeOf(key) - TimeOf(key - 1));

    int Wrap(int key) => (key + times.Length) % times.Length;

    float TimeOf(int key) => times[Wrap(key)] + (key < 0 ? -loop : key >= times.Length ? loop : 0);
}
