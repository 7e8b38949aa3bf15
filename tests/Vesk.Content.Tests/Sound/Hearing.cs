/*
 * Measures float samples so that tests can hold a sound against numbers. Octaves adds up the power
 * of many windows and sorts it into frequency bands; Spectrum fades one window in and out and has
 * Transform turn it into frequencies in place, with the factors in turns. CentsOff takes another
 * way and matches the sound against tones close to the wanted one, since a bin of 8192 samples is
 * 5.4 Hz wide, too coarse for cents. Octaves and CentsOff count on 44100 samples a second.
 */
using System.Numerics;

namespace Vesk.Content.Tests;

/// <summary>Ears for tests: what a sound is made of, in numbers.</summary>
static class Hearing
{
    const int Window = 8192;
    const int MostWindows = 100;
    const double Rate = 44100;

    /// <summary>
    /// Entry i is a turn by i/8192 of a circle. Shorter transforms pick entries at wider steps, so
    /// their length has to divide Window.
    /// </summary>
    static readonly Complex[] turns = [.. Enumerable.Range(0, Window / 2).Select(i => Complex.FromPolarCoordinates(1, -2 * Math.PI * i / Window))];
    static readonly double[] edges = [30, 80, 160, 320, 640, 1280, 2560, 5120, 10240, 18000];

    /// <summary>The power in each octave, in decibels of the whole. Of a long sound it hears samples.</summary>
    public static double[] Octaves(float[] sound)
    {
        var power = new double[Window / 2];
        // The first window is centred on the first sample, so the fade at its edge does not hide
        // how the sound begins. The step is half a window until a hundredth of the sound is
        // longer, at some nine seconds.
        for (var at = -Window / 2; at < sound.Length; at += Math.Max(Window / 2, sound.Length / MostWindows))
            foreach (var (i, part) in Spectrum(sound, at, Window).Index()) power[i] += part;
        var all = power.Sum();
        // Ten edges give nine bands. The 1e-9 keeps an empty band at -90 dB, where the logarithm
        // of zero would be minus infinity.
        return [.. edges.Zip(edges.Skip(1), (low, high) =>
            10 * Math.Log10(power.Index().Where(part => part.Index * Rate / Window >= low && part.Index * Rate / Window < high).Sum(part => part.Item) / all + 1e-9))];
    }

    /// <summary>The power at each frequency, around one moment.</summary>
    /// <param name="window">A power of two, up to 8192 samples.</param>
    public static double[] Spectrum(float[] sound, int from, int window)
    {
        var turning = new Complex[window];
        // Places before and after the sound stay zero, so from may be negative or the window may
        // reach past the end.
        for (var i = Math.Max(0, -from); i < window && from + i < sound.Length; i++)
            turning[i] = sound[from + i] * Math.Sin(Math.PI * (i + .5) / window);
        Transform(turning);
        return [.. turning.Take(window / 2).Select(part => part.Real * part.Real + part.Imaginary * part.Imaginary)];
    }

    /// <summary>How many cents the strongest tone near a frequency is off.</summary>
    public static double CentsOff(ReadOnlySpan<float> sound, double hz)
    {
        var (best, strongest) = (0.0, 0.0);
        for (var cents = -40.0; cents <= 40; cents++)
        {
            var step = Complex.FromPolarCoordinates(1, 2 * Math.PI * hz * Math.Pow(2, cents / 1200) / Rate);
            var (turn, sum) = (Complex.One, Complex.Zero);
            // The weight rises from zero to the middle and falls again, which keeps the cut ends
            // from blurring the peak. The magnitude of the sum does not depend on the phase of the
            // tone.
            for (var i = 0; i < sound.Length; i++, turn *= step) sum += turn * sound[i] * Math.Min(i, sound.Length - i);
            if (sum.Magnitude > strongest) (best, strongest) = (cents, sum.Magnitude);
        }
        return best;
    }

    static void Transform(Complex[] x)
    {
        for (int i = 1, j = 0; i < x.Length; i++)
        {
            var bit = x.Length >> 1;
            // Adds one to j from the highest bit down, so j is i with its bits reversed: for 8
            // samples it runs 0, 4, 2, 6, 1, 5, 3, 7.
            for (; (j & bit) != 0; bit >>= 1) j ^= bit;
            j ^= bit;
            if (i < j) (x[i], x[j]) = (x[j], x[i]);
        }
        for (var length = 2; length <= x.Length; length *= 2)
        {
            for (var start = 0; start < x.Length; start += length)
                for (var i = 0; i < length / 2; i++)
                {
                    // Joins two half transforms into one. At length 8 the turns used are 0, 1024,
                    // 2048 and 3072, eighths of a circle.
                    var (a, b) = (x[start + i], x[start + i + length / 2] * turns[i * (Window / length)]);
                    (x[start + i], x[start + i + length / 2]) = (a + b, a - b);
                }
        }
    }
}
