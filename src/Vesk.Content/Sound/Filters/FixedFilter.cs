/*
 * Runs one or two Biquad sections over a sound in place. The constructor sends single ones through
 * Follow, one for each input and each memory, and keeps the answers as columns. Because the filter
 * is linear, Run only has to scale these columns by the real samples and memories and add them up.
 * The memories carry over from one Run to the next, so the parts of a sound have to come in order.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Vesk.Content.Sound.Filters;

enum FilterRouting { Series, Parallel }

/// <summary>
/// One or two sections whose settings never change, in a row or side by side. Eight samples go through at once: what each of them
/// and each of the four memories adds to the eight results, and to the memories afterwards, is worked out beforehand.
/// </summary>
struct FixedFilter
{
    const int Width = 8;
    const int Memories = 4;

    /// <summary>
    /// The index says which sample or memory the column belongs to. The lanes are the eight
    /// results, or the four memories afterwards, twice.
    /// </summary>
    Eight resultOfInput, memoryOfInput;
    Four resultOfMemory, memoryOfMemory;

    /// <summary>The four memories, twice.</summary>
    Vector256<float> memory;

    /// <summary>
    /// The second section only passes its input on: with all but Ox at zero its memories stay zero.
    /// </summary>
    public FixedFilter(Biquad section) : this(section, new() { Ox = 1 }) { }

    public FixedFilter(Biquad first, Biquad second, FilterRouting routing = FilterRouting.Series)
    {
        Span<double> state = stackalloc double[Memories];
        for (var input = 0; input < Width; input++)
        {
            state.Clear();
            // Follow leaves the memories after eight samples in state, so Twice has to come after
            // it. Results before the input's own position are zero: for input 3, lanes 0 to 2.
            resultOfInput[input] = Follow(first, second, routing, state, input);
            memoryOfInput[input] = Twice(state);
        }
        for (var held = 0; held < Memories; held++)
        {
            state.Clear();
            state[held] = 1;
            // No position equals -1, so all samples are zero and only the held memory is heard.
            resultOfMemory[held] = Follow(first, second, routing, state, -1);
            memoryOfMemory[held] = Twice(state);
        }
    }

    /// <summary>Filters in place. Only the last part of a sound may have a length that isn't a multiple of eight.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Run(Span<float> sound)
    {
        // Locals, so that all of it stays in registers.
        var (r0, r1, r2, r3) = (resultOfInput[0], resultOfInput[1], resultOfInput[2], resultOfInput[3]);
        var (r4, r5, r6, r7) = (resultOfInput[4], resultOfInput[5], resultOfInput[6], resultOfInput[7]);
        var (m0, m1, m2, m3) = (memoryOfInput[0], memoryOfInput[1], memoryOfInput[2], memoryOfInput[3]);
        var (m4, m5, m6, m7) = (memoryOfInput[4], memoryOfInput[5], memoryOfInput[6], memoryOfInput[7]);
        var (ra, rb, rc, rd) = (resultOfMemory[0], resultOfMemory[1], resultOfMemory[2], resultOfMemory[3]);
        var (ma, mb, mc, md) = (memoryOfMemory[0], memoryOfMemory[1], memoryOfMemory[2], memoryOfMemory[3]);
        var held = memory;
        ref var at = ref MemoryMarshal.GetReference(sound);
        var whole = sound.Length - sound.Length % Width;
        for (var i = 0; i < whole; i += Width, at = ref Unsafe.Add(ref at, Width))
        {
            var x0 = Vector256.Create(at);
            var x1 = Vector256.Create(Unsafe.Add(ref at, 1));
            var x2 = Vector256.Create(Unsafe.Add(ref at, 2));
            var x3 = Vector256.Create(Unsafe.Add(ref at, 3));
            var x4 = Vector256.Create(Unsafe.Add(ref at, 4));
            var x5 = Vector256.Create(Unsafe.Add(ref at, 5));
            var x6 = Vector256.Create(Unsafe.Add(ref at, 6));
            var x7 = Vector256.Create(Unsafe.Add(ref at, 7));
            // Spreads each memory over all eight lanes. As the four are held twice, each half of
            // the vector finds its copy in itself.
            var a = Vector256.Shuffle(held, Vector256.Create(0, 0, 0, 0, 4, 4, 4, 4));
            var b = Vector256.Shuffle(held, Vector256.Create(1, 1, 1, 1, 5, 5, 5, 5));
            var c = Vector256.Shuffle(held, Vector256.Create(2, 2, 2, 2, 6, 6, 6, 6));
            var d = Vector256.Shuffle(held, Vector256.Create(3, 3, 3, 3, 7, 7, 7, 7));

            var news = Pair(m0, x0, m1, x1) + Pair(m2, x2, m3, x3) + (Pair(m4, x4, m5, x5) + Pair(m6, x6, m7, x7));
            // The old memories are already in a to d, so held can be overwritten before the
            // results are worked out from them.
            held = news + Pair(ma, a, mb, b) + Pair(mc, c, md, d);
            var result = Pair(r0, x0, r1, x1) + Pair(r2, x2, r3, x3) + (Pair(r4, x4, r5, x5) + Pair(r6, x6, r7, x7));
            (result + (Pair(ra, a, rb, b) + Pair(rc, c, rd, d))).StoreUnsafe(ref at);
        }
        memory = held;
        if (whole < sound.Length) RunRest(sound[whole..]);
    }

    /// <summary>
    /// Fills up with zeros to eight samples, so that Run comes here only once. The memories then
    /// have gone through the zeros too: after a rest of 3 they are 5 samples too far on, which is
    /// why no more sound may follow.
    /// </summary>
    void RunRest(Span<float> rest)
    {
        Span<float> padded = stackalloc float[Width];
        padded.Clear();
        rest.CopyTo(padded);
        Run(padded);
        padded[..rest.Length].CopyTo(rest);
    }

    static Vector256<float> Pair(Vector256<float> a, Vector256<float> x, Vector256<float> b, Vector256<float> y) =>
        Vector256.MultiplyAddEstimate(a, x, b * y);

    /// <summary>The next eight results if at most one sample isn't zero.</summary>
    static Vector256<float> Follow(in Biquad first, in Biquad second, FilterRouting routing, Span<double> state, int input)
    {
        Span<float> results = stackalloc float[Width];
        for (var i = 0; i < Width; i++)
        {
            // An input of -1 gives silence throughout.
            var x = i == input ? 1 : 0;
            var result = Step(first, state, x);
            // The first section owns memories 0 and 1, the second 2 and 3. In a row the second
            // gets the first one's result; side by side both get x and their results are added.
            results[i] = (float)(routing == FilterRouting.Series ? Step(second, state[2..], result) : result + Step(second, state[2..], x));
        }
        return Vector256.Create<float>(results);
    }

    static double Step(in Biquad section, Span<double> state, double x)
    {
        // Copied first, since both new memories and the result are made from the old ones.
        var (a, b) = (state[0], state[1]);
        state[0] = section.Aa * a + section.Ab * b + section.Ax * x;
        state[1] = section.Ba * a + section.Bb * b + section.Bx * x;
        return section.Oa * a + section.Ob * b + section.Ox * x;
    }

    static Vector256<float> Twice(Span<double> state)
    {
        var four = Vector128.Create((float)state[0], (float)state[1], (float)state[2], (float)state[3]);
        return Vector256.Create(four, four);
    }

    [InlineArray(Width)] struct Eight { Vector256<float> first; }

    [InlineArray(Memories)] struct Four { Vector256<float> first; }
}
