/*
 * Replaces two channels with the sound of a room around them. Run cuts the input into parts,
 * smears each channel in its Diffuser, takes what leaves the eight delays through their walls,
 * mixes it with the input in Meet and puts the result back into the delays. The delays keep their
 * contents between calls, so the stretches of one sound must come in order, and another sound
 * needs its own Reverb.
 */
using System.Runtime.CompilerServices;
using Vesk.Content.Sound.Filters;

namespace Vesk.Content.Sound.Mixing;

/// <summary>A room: eight long delays that feed each other.</summary>
sealed class Reverb
{
    /// <summary>
    /// Must not exceed the shortest delay, 1123, because a whole part is taken out of each delay
    /// before the new one is put in. As a multiple of eight it also fills whole vectors in Meet.
    /// </summary>
    const int Part = 512;

    static readonly int[] lengths = [1123, 1327, 1553, 1777, 1999, 2243, 2477, 2699];

    readonly Delay[] ways = [.. lengths.Select(length => new Delay(length))];
    /// <summary>
    /// Each trip costs a share of the 60 dB that fits the delay's length. A delay a tenth as long
    /// as the fall time gets 10^-.3, about .5, and ten trips make 10^-3, so long and short delays
    /// die away together.
    /// </summary>
    readonly Damper[] walls;
    readonly float[][] heard = [.. lengths.Select(_ => new float[Part])];
    readonly Diffuser left = new(211, 367), right = new(223, 379);

    /// <param name="seconds">Until a sound has fallen by 60 dB.</param>
    public Reverb(double seconds, float damp) =>
        walls = [.. lengths.Select(length => new Damper(damp, (float)Math.Pow(10, -3 * length / (seconds * Samples.Rate))))];

    /// <summary>Replaces the input with the room's response.</summary>
    public void Run(Span<float> inLeft, Span<float> inRight)
    {
        Span<float> l = stackalloc float[Part];
        Span<float> r = stackalloc float[Part];
        for (var at = 0; at < inLeft.Length; at += Part)
        {
            var length = Math.Min(Part, inLeft.Length - at);
            inLeft.Slice(at, length).CopyTo(l);
            inRight.Slice(at, length).CopyTo(r);
            Run(l, r, length);
            l[..length].CopyTo(inLeft[at..]);
            r[..length].CopyTo(inRight[at..]);
        }
    }

    void Run(Span<float> l, Span<float> r, int length)
    {
        left.Run(l[..length]);
        right.Run(r[..length]);
        for (var i = 0; i < ways.Length; i++)
        {
            ways[i].TakeOut(heard[i].AsSpan(0, length));
            walls[i].Run(heard[i].AsSpan(0, length));
        }
        // Meet works on the full buffers, but only the first length samples are put back, so
        // leftovers behind a short last part stay unheard.
        Meet(l, r);
        for (var i = 0; i < ways.Length; i++) ways[i].PutIn(heard[i].AsSpan(0, length));
    }

    /// <summary>Each delay gets a little of all the others and, alternately, the input from the left or the right.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Meet(Span<float> inLeft, Span<float> inRight)
    {
        var a = Samples.Vectors(heard[0].AsSpan());
        var b = Samples.Vectors(heard[1].AsSpan());
        var c = Samples.Vectors(heard[2].AsSpan());
        var d = Samples.Vectors(heard[3].AsSpan());
        var e = Samples.Vectors(heard[4].AsSpan());
        var f = Samples.Vectors(heard[5].AsSpan());
        var g = Samples.Vectors(heard[6].AsSpan());
        var h = Samples.Vectors(heard[7].AsSpan());
        var l = Samples.Vectors(inLeft);
        var r = Samples.Vectors(inRight);
        for (var i = 0; i < l.Length; i++)
        {
            // Minus a quarter of the sum keeps the energy, which leaves the fading to the walls. A
            // lone 1 in a becomes .75, and -.25 in the seven others: .5625 + 7 * .0625 = 1.
            var shared = (a[i] + b[i] + (c[i] + d[i]) + (e[i] + f[i] + (g[i] + h[i]))) * -.25f;
            var toEven = l[i] + shared;
            var toOdd = r[i] + shared;
            l[i] = (a[i] - c[i] + (e[i] - g[i])) * .35f;
            r[i] = (b[i] - d[i] + (f[i] - h[i])) * .35f;
            a[i] += toEven;
            b[i] += toOdd;
            c[i] += toEven;
            d[i] += toOdd;
            e[i] += toEven;
            f[i] += toOdd;
            g[i] += toEven;
            h[i] += toOdd;
        }
    }

    /// <summary>The way to the first wall, and two all-passes that smear each sound.</summary>
    sealed class Diffuser(int first, int second)
    {
        const float Smear = .6f;

        readonly Delay way = new(Samples.Rate / 50), a = new(first), b = new(second);

        public void Run(Span<float> sound)
        {
            Span<float> old = stackalloc float[sound.Length];
            way.TakeOut(old);
            way.PutIn(sound);
            old.CopyTo(sound);
            RunThrough(a, sound);
            RunThrough(b, sound);
        }

        static void RunThrough(Delay line, Span<float> sound)
        {
            // Stays below the shortest all-pass delay, 211, for the same reason as Part.
            const int most = 208;
            Span<float> room = stackalloc float[most];
            for (; !sound.IsEmpty; sound = sound[Math.Min(most, sound.Length)..])
            {
                var part = sound[..Math.Min(most, sound.Length)];
                var old = room[..part.Length];
                line.TakeOut(old);
                // A lone 1 comes out as -.6 at once, as .64 after one delay and as .384 after two,
                // while the line is fed 1, .6 and .36.
                Samples.Add(part, old, Smear);
                line.PutIn(part);
                Samples.Add(old, part, -Smear);
                old.CopyTo(part);
            }
        }
    }
}
