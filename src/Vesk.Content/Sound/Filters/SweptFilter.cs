/*
 * Runs a Biquad sample by sample, in place. Only the two memories outlast a call, so a sound can
 * be cut anywhere and go on with other settings, as long as its parts come in order.
 */
using System.Runtime.CompilerServices;

namespace Vesk.Content.Sound.Filters;

/// <summary>A filter that gets new settings for every few samples.</summary>
struct SweptFilter
{
    float a, b;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Run(Span<float> sound, in Biquad section)
    {
        var (aa, ab, ax) = ((float)section.Aa, (float)section.Ab, (float)section.Ax);
        var (ba, bb, bx) = ((float)section.Ba, (float)section.Bb, (float)section.Bx);
        var (oa, ob, ox) = ((float)section.Oa, (float)section.Ob, (float)section.Ox);
        var (a, b) = (this.a, this.b);
        foreach (ref var sample in sound)
        {
            // Kept because the result overwrites the sample before the memories are updated.
            var x = sample;
            sample = oa * a + (ob * b + ox * x);
            (a, b) = (aa * a + (ab * b + ax * x), bb * b + (ba * a + bx * x));
        }
        (this.a, this.b) = (a, b);
    }
}
