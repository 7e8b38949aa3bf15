namespace Kiln;

/// <summary>Keeps frames at their fixed length against the clock, however fast or slow the screen is.</summary>
sealed class FramePacer
{
    /// <summary>A longer delay (a suspended machine, a debugger) is forgotten, not caught up with.</summary>
    const int MostAtOnce = 4;

    const double Length = 1e9 * Time.FrameLength;

    double due = double.NaN;

    /// <summary>Nanoseconds until the next frame is due; not positive if it is.</summary>
    public double TimeLeft(double now) => double.IsNaN(due) ? 0 : due - now;

    /// <summary>How many frames to step now; all but the last need no picture.</summary>
    public int Take(double now)
    {
        if (double.IsNaN(due)) due = now;
        if (now < due) return 0;
        var frames = 1 + (int)Math.Min((now - due) / Length, int.MaxValue - 1);
        if (frames <= MostAtOnce)
        {
            due += frames * Length;
            return frames;
        }
        due = now + Length;
        return 1;
    }
}
