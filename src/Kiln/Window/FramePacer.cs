namespace Kiln;

/// <summary>Steps frames at a fixed rate in real time, however fast or slow the screen is.</summary>
sealed class FramePacer
{
    /// <summary>The most frames to catch up on. Longer delays (a suspended machine, a debugger) are skipped.</summary>
    const int MostAtOnce = 4;

    const double Length = 1e9 * Time.FrameLength;

    double due = double.NaN;

    /// <summary>Nanoseconds until the next frame is due; zero or less if it already is.</summary>
    public double TimeLeft(double now) => double.IsNaN(due) ? 0 : due - now;

    /// <summary>How many frames to step now; only the last one needs drawing.</summary>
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
