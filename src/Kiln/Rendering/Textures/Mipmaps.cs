/*
 * Halves a picture again and again down to a single pixel, each level averaged from the one
 * before.
 */
using System.Runtime.InteropServices;

namespace Kiln;

/// <summary>Successively smaller copies of a picture. Made along with the texture, since the graphics driver takes much longer.</summary>
static class Mipmaps
{
    /// <summary>
    /// The first level is the given array itself, not a copy. A picture of 5 x 2 gives levels of 5
    /// x 2, 2 x 1 and 1 x 1; the odd fifth column is left out.
    /// </summary>
    public static byte[][] Of(int width, int height, byte[] pixels)
    {
        var levels = new List<byte[]> { pixels };
        while (width > 1 || height > 1)
        {
            pixels = Halve(pixels, width, height);
            (width, height) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
            levels.Add(pixels);
        }
        return [.. levels];
    }

    static byte[] Halve(byte[] pixels, int width, int height)
    {
        var (newWidth, newHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        // A side of 1 has no neighbour to average with: a step of 0 reads the same pixel twice
        // instead of running past the end.
        var (right, down) = (width > 1 ? 1 : 0, height > 1 ? width : 0);
        var result = new byte[newWidth * newHeight * 4];
        var from = MemoryMarshal.Cast<byte, uint>(pixels);
        var to = MemoryMarshal.Cast<byte, uint>(result.AsSpan());
        for (var y = 0; y < newHeight; y++)
        {
            var upper = from[(y * 2 * down)..];
            var lower = upper[down..];
            var row = to.Slice(y * newWidth, newWidth);
            for (var x = 0; x < row.Length; x++) row[x] = Mean(upper[x * 2], upper[x * 2 + right], lower[x * 2], lower[x * 2 + right]);
        }
        return result;
    }

    /// <summary>Averages two channels at a time: each has eight spare bits above it.</summary>
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint every = 0x00FF00FF, half = 0x00020002;
        // Adding 2 rounds to the nearest: 1, 1, 0 and 0 give (2 + 2) / 4 = 1. The largest sum, 4 *
        // 255 + 2 = 1022, stays within its 16 bits.
        var low = (a & every) + (b & every) + (c & every) + (d & every) + half;
        var high = (a >> 8 & every) + (b >> 8 & every) + (c >> 8 & every) + (d >> 8 & every) + half;
        return low >> 2 & every | (high >> 2 & every) << 8;
    }
}
