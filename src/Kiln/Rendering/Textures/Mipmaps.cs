namespace Kiln;

/// <summary>Ever smaller copies of a picture. Made where the texture is made, since the graphics driver takes much longer.</summary>
static class Mipmaps
{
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

    static byte[] Halve(byte[] from, int width, int height)
    {
        var (newWidth, newHeight) = (Math.Max(1, width / 2), Math.Max(1, height / 2));
        var (right, down) = (width > 1 ? 4 : 0, height > 1 ? width * 4 : 0);
        var to = new byte[newWidth * newHeight * 4];
        for (var y = 0; y < newHeight; y++)
        {
            var source = y * 2 * width * 4 * (height > 1 ? 1 : 0);
            var target = y * newWidth * 4;
            for (var x = 0; x < newWidth; x++, source += 8, target += 4)
            for (var part = 0; part < 4; part++)
            {
                var at = source + part;
                to[target + part] = (byte)((from[at] + from[at + right] + from[at + down] + from[at + right + down] + 2) / 4);
            }
        }
        return to;
    }
}
