using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Vesk.Content.Sound.Filters;

/// <summary>Makes a sound duller: each sample keeps a part of the one before.</summary>
struct Damper
{
    readonly Vector256<float> one, two, four, all, eighth;
    readonly float input;

    /// <summary>The last sample, eight times.</summary>
    Vector256<float> last;

    /// <param name="kept">The part of the sample before, from 0 to 1.</param>
    /// <param name="gain">Applied on the way.</param>
    public Damper(float kept, float gain)
    {
        input = (1 - kept) * gain;
        var square = kept * kept;
        var fourth = square * square;
        one = Vector256.Create(0, kept, kept, kept, kept, kept, kept, kept);
        two = Vector256.Create(0, 0, square, square, square, square, square, square);
        four = Vector256.Create(0, 0, 0, 0, fourth, fourth, fourth, fourth);
        eighth = Vector256.Create(fourth * fourth);
        all = Vector256.Create(kept, square, square * kept, fourth, fourth * kept, fourth * square, fourth * square * kept, fourth * fourth);
    }

    /// <summary>Only the last part of a sound may have a length that isn't a multiple of eight.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Run(Span<float> sound)
    {
        var before = last;
        var vectors = Samples.Vectors(sound);
        foreach (ref var vector in vectors)
        {
            // Sums over one, two and four neighbours give the sum over all eight.
            var sum = vector * input;
            sum = Vector256.MultiplyAddEstimate(Vector256.Shuffle(sum, Vector256.Create(0, 0, 1, 2, 3, 4, 5, 6)), one, sum);
            sum = Vector256.MultiplyAddEstimate(Vector256.Shuffle(sum, Vector256.Create(0, 0, 0, 1, 2, 3, 4, 5)), two, sum);
            sum = Vector256.MultiplyAddEstimate(Vector256.Shuffle(sum, Vector256.Create(0, 0, 0, 0, 0, 1, 2, 3)), four, sum);
            vector = Vector256.MultiplyAddEstimate(all, before, sum);
            before = Vector256.MultiplyAddEstimate(eighth, before, Vector256.Shuffle(sum, Vector256.Create(7)));
        }
        foreach (ref var sample in sound[(vectors.Length * 8)..]) before = Vector256.Create(sample = sample * input + before[0] * all[0]);
        last = before;
    }
}
