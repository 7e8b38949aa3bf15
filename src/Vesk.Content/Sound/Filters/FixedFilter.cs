using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Vesk.Content.Sound.Filters;

enum Arrangement { InRow, SideBySide }

/// <summary>
/// One or two sections whose settings never change, in a row or side by side. Eight samples go through at once: what each of them and each memory
/// adds to the eight results and to the memories afterwards is worked out beforehand.
/// </summary>
struct FixedFilter
{
    const int Width = 8;

    EightOutputs fromInputs;
    FourOutputs fromMemory;
    EightMemories memoryFromInputs;
    FourMemories memoryFromMemory;
    Vector128<float> memory;

    public FixedFilter(Section section) : this(section, new() { Ox = 1 }) { }

    public FixedFilter(Section first, Section second, Arrangement arrangement = Arrangement.InRow)
    {
        Span<double> state = stackalloc double[4];
        Span<float> results = stackalloc float[Width];
        for (var input = 0; input < Width; input++)
        {
            state.Clear();
            for (var i = 0; i < Width; i++) results[i] = (float)Step(first, second, arrangement, state, i == input ? 1 : 0);
            fromInputs[input] = Vector256.Create<float>(results);
            memoryFromInputs[input] = ToVector(state);
        }
        for (var held = 0; held < 4; held++)
        {
            state.Clear();
            state[held] = 1;
            for (var i = 0; i < Width; i++) results[i] = (float)Step(first, second, arrangement, state, 0);
            fromMemory[held] = Vector256.Create<float>(results);
            memoryFromMemory[held] = ToVector(state);
        }
    }

    /// <summary>Filters in place. Only the last part of a sound may have a length that eight doesn't divide.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Run(Span<float> sound)
    {
        var (p0, p1, p2, p3) = (fromMemory[0], fromMemory[1], fromMemory[2], fromMemory[3]);
        var (m0, m1, m2, m3) = (memoryFromMemory[0], memoryFromMemory[1], memoryFromMemory[2], memoryFromMemory[3]);
        var (x0, x1, x2, x3) = (fromInputs[0], fromInputs[1], fromInputs[2], fromInputs[3]);
        var (x4, x5, x6, x7) = (fromInputs[4], fromInputs[5], fromInputs[6], fromInputs[7]);
        var (b0, b1, b2, b3) = (memoryFromInputs[0], memoryFromInputs[1], memoryFromInputs[2], memoryFromInputs[3]);
        var (b4, b5, b6, b7) = (memoryFromInputs[4], memoryFromInputs[5], memoryFromInputs[6], memoryFromInputs[7]);
        var s = memory;
        ref var at = ref MemoryMarshal.GetReference(sound);
        var whole = sound.Length - sound.Length % Width;
        for (var i = 0; i < whole; i += Width, at = ref Unsafe.Add(ref at, Width))
        {
            var i0 = at;
            var i1 = Unsafe.Add(ref at, 1);
            var i2 = Unsafe.Add(ref at, 2);
            var i3 = Unsafe.Add(ref at, 3);
            var i4 = Unsafe.Add(ref at, 4);
            var i5 = Unsafe.Add(ref at, 5);
            var i6 = Unsafe.Add(ref at, 6);
            var i7 = Unsafe.Add(ref at, 7);

            var news = Fused(b1, i1, b0 * i0) + Fused(b3, i3, b2 * i2) + (Fused(b5, i5, b4 * i4) + Fused(b7, i7, b6 * i6));
            var inputs = Fused(x1, i1, x0 * i0) + Fused(x3, i3, x2 * i2) + (Fused(x5, i5, x4 * i4) + Fused(x7, i7, x6 * i6));
            var s0 = Vector128.Shuffle(s, Vector128.Create(0));
            var s1 = Vector128.Shuffle(s, Vector128.Create(1));
            var s2 = Vector128.Shuffle(s, Vector128.Create(2));
            var s3 = Vector128.Shuffle(s, Vector128.Create(3));
            s = Vector128.MultiplyAddEstimate(m1, s1, Vector128.MultiplyAddEstimate(m0, s0, news))
                + Vector128.MultiplyAddEstimate(m3, s3, m2 * s2);
            var held = Vector256.MultiplyAddEstimate(p1, Both(s1), Vector256.MultiplyAddEstimate(p0, Both(s0), inputs))
                + Vector256.MultiplyAddEstimate(p3, Both(s3), p2 * Both(s2));
            held.StoreUnsafe(ref at);
        }
        memory = s;
        if (whole < sound.Length) RunRest(sound[whole..]);
    }

    void RunRest(Span<float> rest)
    {
        Span<float> padded = stackalloc float[Width];
        padded.Clear();
        rest.CopyTo(padded);
        Run(padded);
        padded[..rest.Length].CopyTo(rest);
    }

    static Vector256<float> Fused(Vector256<float> a, float b, Vector256<float> c) => Vector256.MultiplyAddEstimate(a, Vector256.Create(b), c);

    static Vector128<float> Fused(Vector128<float> a, float b, Vector128<float> c) => Vector128.MultiplyAddEstimate(a, Vector128.Create(b), c);

    static Vector256<float> Both(Vector128<float> half) => Vector256.Create(half, half);

    static double Step(in Section first, in Section second, Arrangement arrangement, Span<double> state, double x)
    {
        var result = Step(first, state, x);
        return arrangement == Arrangement.InRow ? Step(second, state[2..], result) : result + Step(second, state[2..], x);
    }

    static double Step(in Section section, Span<double> state, double x)
    {
        var (a, b) = (state[0], state[1]);
        state[0] = section.Aa * a + section.Ab * b + section.Ax * x;
        state[1] = section.Ba * a + section.Bb * b + section.Bx * x;
        return section.Oa * a + section.Ob * b + section.Ox * x;
    }

    static Vector128<float> ToVector(Span<double> state) => Vector128.Create((float)state[0], (float)state[1], (float)state[2], (float)state[3]);

    [InlineArray(8)] struct EightOutputs { Vector256<float> first; }

    [InlineArray(4)] struct FourOutputs { Vector256<float> first; }

    [InlineArray(8)] struct EightMemories { Vector128<float> first; }

    [InlineArray(4)] struct FourMemories { Vector128<float> first; }
}
