/*
 * Packs recorded notes one after another into large rented reels and hands out the memory they lie
 * in, which is valid until Dispose returns the reels to the pool.
 */
using System.Buffers;

namespace Vesk.Content.Sound.Mixing;

/// <summary>Keeps recorded notes in pooled memory until a piece is mixed.</summary>
sealed class Tape : IDisposable
{
    const int ReelLength = 1 << 20;

    readonly ArrayPool<float> pool = Scratch<float>.Pool;
    readonly List<float[]> reels = [];
    int left;

    public ReadOnlyMemory<float> Record(ReadOnlySpan<float> sound)
    {
        // A note must lie in one piece, so if the rest of a reel is too short, it stays unused and
        // a new reel begins.
        if (sound.Length > left)
        {
            reels.Add(pool.Rent(Math.Max(ReelLength, sound.Length)));
            left = reels[^1].Length;
        }
        var place = reels[^1].AsMemory(reels[^1].Length - left, sound.Length);
        sound.CopyTo(place.Span);
        left -= sound.Length;
        return place;
    }

    public void Dispose()
    {
        foreach (var reel in reels) pool.Return(reel);
    }
}
