/*
 * Hashes a name and two numbers into a seed, then draws by stepping a counter and scrambling each
 * count with Mix. Next and Fill move the same state, so the order of the calls decides what each
 * one gets.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Vesk.Content.Sound;

/// <summary>Random numbers that are the same in every run, seeded with what they are for.</summary>
struct Dice
{
    uint state;

    public Dice(string name, int first = 0, int second = 0)
    {
        foreach (var letter in name) state = Mix(state * 31 + letter);
        state = Mix(Mix(state + (uint)first * 0x9E3779B9) + (uint)second * 0x85EBCA6B);
    }

    /// <summary>From -1 to 1.</summary>
    public float Next() => (int)Mix(state += 0x9E3779B9) * (1f / (1L << 31));

    /// <summary>White noise from -1 to 1.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Fill(Span<float> sound)
    {
        // Moves the state one step however long the sound is, so later draws don't depend on its
        // length.
        var seed = Mix(state += 0x9E3779B9);
        var counter = Vector256.Create(seed) + Vector256.Create(0u, 1, 2, 3, 4, 5, 6, 7) * 0x9E3779B9;
        // Lane n starts n steps on, so the whole vector has to move eight steps.
        var step = Vector256.Create(unchecked(0x9E3779B9 * 8));
        foreach (ref var vector in Samples.Vectors(sound))
        {
            var bits = (counter ^ (counter >>> 16)) * 0x7FEB352D;
            bits = (bits ^ (bits >>> 15)) * 0x846CA68B;
            vector = Vector256.ConvertToSingle((bits ^ (bits >>> 16)).AsInt32()) * (1f / (1L << 31));
            counter += step;
        }
    }

    static uint Mix(uint x)
    {
        x = (x ^ (x >> 16)) * 0x7FEB352D;
        x = (x ^ (x >> 15)) * 0x846CA68B;
        return x ^ (x >> 16);
    }
}
