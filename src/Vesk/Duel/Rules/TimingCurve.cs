namespace Vesk.Duel;

/// <summary>
/// How the timing circle closes: fast, then hovering where it counts, then a short rest in which a late throw is still a good one.
/// </summary>
public static class TimingCurve
{
    /// <summary>Curve time of a whole turn.</summary>
    public const float Turn = 1.58f;

    const float Fall = 1.34f, Depth = 0.61f;

    /// <summary>The share of the present turn's fall that is over; 1 while it rests.</summary>
    public static float FallenAt(float time) => Math.Min(1, time % Turn / Fall);

    /// <param name="time">Curve time since the circle began.</param>
    /// <returns>The radius, from 1 to 0.</returns>
    public static float RadiusAt(float time)
    {
        var (within, end) = (time % Turn, MathF.Pow(1 - Depth, 4));
        return within < Fall ? MathF.Pow(1 - Depth * within / Fall, 4) : end * (1 - (within - Fall) / (Turn - Fall));
    }
}
