using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>
/// Fills triangles with plain colours, one over the other, on a grid twice as fine as the resulting picture. For thousands of small
/// triangles this is many times faster than smooth shapes.
/// </summary>
sealed class FlatRaster(int width, int height)
{
    const int Fine = 2;

    readonly int columns = width * Fine, rows = height * Fine;
    readonly uint[] cells = new uint[width * Fine * height * Fine];

    /// <param name="color">Opaque.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Fill(SKPoint a, SKPoint b, SKPoint c, Color color)
    {
        var sample = Pack(color);
        var turn = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
        if (turn == 0) return;
        if (turn < 0) (b, c) = (c, b);
        Span<SKPoint> corners = [a, b, c];
        var top = Math.Max(0, (int)MathF.Ceiling(MathF.Min(a.Y, MathF.Min(b.Y, c.Y)) * Fine - 0.5f));
        var bottom = Math.Min(rows - 1, (int)MathF.Floor(MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) * Fine - 0.5f));
        for (var row = top; row <= bottom; row++)
        {
            var (y, left, right) = ((row + 0.5f) / Fine, float.MinValue, float.MaxValue);
            for (var i = 0; i < 3; i++)
            {
                var (from, to) = (corners[i], corners[(i + 1) % 3]);
                if (from.Y == to.Y) continue;
                if (MathF.Min(from.Y, to.Y) > y || MathF.Max(from.Y, to.Y) < y) continue;
                var x = from.X + (to.X - from.X) * (y - from.Y) / (to.Y - from.Y);
                // With y pointing down, a clockwise triangle goes down on its right side.
                if (to.Y > from.Y) right = MathF.Min(right, x);
                else left = MathF.Max(left, x);
            }
            if (left == float.MinValue || right == float.MaxValue) continue;
            // A little wider than it is, so that no gap shows between neighbours.
            var start = Math.Max(0, (int)MathF.Ceiling(left * Fine - 0.55f));
            var end = Math.Min(columns - 1, (int)MathF.Floor(right * Fine - 0.45f));
            if (end >= start) cells.AsSpan(row * columns + start, end - start + 1).Fill(sample);
        }
    }

    /// <param name="edge">Width of a dark line around everything, in pixels.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public SKImage ToImage(int edge)
    {
        var pixels = new uint[width * height];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
            {
                var at = y * Fine * columns + x * Fine;
                pixels[y * width + x] = Mean(cells[at], cells[at + 1], cells[at + columns], cells[at + columns + 1]);
            }
        if (edge > 0) Outline(pixels, edge);
        using var data = SKData.CreateCopy(MemoryMarshal.AsBytes(pixels.AsSpan()));
        return SKImage.FromPixels(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul), data, width * 4);
    }

    /// <summary>Lays ink below each pixel that has a covered one at that distance.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Outline(uint[] pixels, int edge)
    {
        var covered = Array.ConvertAll(pixels, pixel => (byte)(pixel >> 24));
        var slant = (int)MathF.Round(edge * 0.7071f);
        ReadOnlySpan<int> around = [edge, -edge, edge * width, -edge * width, slant + slant * width, slant - slant * width, -slant + slant * width, -slant - slant * width];
        var ink = Pack(Palette.TextOnLight);
        for (var y = edge; y < height - edge; y++)
            for (var at = y * width + edge; at < (y + 1) * width - edge; at++)
            {
                if (covered[at] == 255) continue;
                var near = 0;
                foreach (var way in around) near = Math.Max(near, covered[at + way]);
                if (near > 0) pixels[at] += Times(ink, near * (255 - covered[at]) / 255);
            }
    }

    /// <param name="share">From 0 to 255.</param>
    static uint Times(uint pixel, int share)
    {
        const uint odd = 0x00FF00FF;
        return (pixel & odd) * (uint)share >> 8 & odd | (pixel >> 8 & odd) * (uint)share & ~odd;
    }

    /// <summary>Two channels at a time.</summary>
    static uint Mean(uint a, uint b, uint c, uint d)
    {
        const uint odd = 0x00FF00FF;
        var low = ((a & odd) + (b & odd) + (c & odd) + (d & odd)) >> 2 & odd;
        var high = ((a >> 8 & odd) + (b >> 8 & odd) + (c >> 8 & odd) + (d >> 8 & odd)) >> 2 & odd;
        return low | high << 8;
    }

    static uint Pack(Color color) => (uint)(Byte(color.R) | Byte(color.G) << 8 | Byte(color.B) << 16) | 0xFF000000;

    static int Byte(float part) => (int)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
