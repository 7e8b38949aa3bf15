namespace Vesk.Duel;

/// <summary>How the timing circle closes: fast, then slowing where it counts, then a short rest in which a late throw is still good.</summary>
public static class TimingCurve
{
    /// <summary>Curve time of one whole cycle.</summary>
    public const float Turn = 1.58f;

    const float Fall = 1.34f, Depth = 0.61f;

    /// <summary>How much of the current cycle's closing is done, from 0 to 1; 1 during the rest.</summary>
    public static float FallenAt(float time) => Math.Min(1, time % Turn / Fall);

    /// <param name="time">Curve time since the circle began.</param>
    /// <returns>The radius, from 1 to 0.</returns>
    public static float RadiusAt(float time)
    {
        var (within, end) = (time % Turn, MathF.Pow(1 - Depth, 4));
        return within < Fall ? MathF.Pow(1 - Depth * within / Fall, 4) : end * (1 - (within - Fall) / (Turn - Fall));
    }
}
