using System.Numerics;

namespace Vesk.Content.People;

/// <summary>An image whose four bytes per pixel are plain numbers: the alpha of kits isn't opacity but holds their folds.</summary>
sealed class Pixels(int width, int height, byte[] bytes)
{
    public int Width => width;
    public int Height => height;

    /// <summary>Red, green, blue and alpha, the upper row first.</summary>
    public byte[] Bytes => bytes;

    /// <summary>The interpolated value at a place from 0 to 1; edges extend outwards.</summary>
    public Vector4 At(Vector2 uv)
    {
        var x = Math.Clamp(uv.X * width - 0.5f, 0, width - 1.001f);
        var y = Math.Clamp(uv.Y * height - 0.5f, 0, height - 1.001f);
        var (left, top) = ((int)x, (int)y);
        var at = (top * width + left) * 4;
        var upper = Vector4.Lerp(Pixel(at), Pixel(at + 4), x - left);
        var lower = Vector4.Lerp(Pixel(at + width * 4), Pixel(at + width * 4 + 4), x - left);
        return Vector4.Lerp(upper, lower, y - top) / 255;
    }

    Vector4 Pixel(int at) => new(bytes[at], bytes[at + 1], bytes[at + 2], bytes[at + 3]);
}
