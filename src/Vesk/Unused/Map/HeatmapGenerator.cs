using System.Numerics;

namespace Vesk.Map;

/// <summary>
/// Shows where much is going on: each point leaves a soft round spot, spots that overlap add up, and the sum chooses the colour.
/// </summary>
/// <param name="gradient">Colours from nothing to most.</param>
sealed class HeatmapGenerator(params Color[] gradient)
{
    Texture? texture;

    /// <summary>In pixels.</summary>
    public int Width { get; init; } = 320;

    public int Height { get; init; } = 212;

    /// <summary>Of the whole picture.</summary>
    public float Alpha { get; init; } = 0.8f;

    /// <param name="points">Pixels from the lower left corner.</param>
    /// <param name="radius">Of a spot, in pixels.</param>
    /// <param name="pointAlpha">What a point adds in its middle.</param>
    /// <returns>The same texture each time, with another picture, unless a new one is wanted.</returns>
    public Texture CreateHeatmap(IEnumerable<Vector2> points, int radius, float pointAlpha, bool isNew = false)
    {
        var heat = new float[Width * Height];
        foreach (var point in points) AddSpot(heat, (int)MathF.Floor(point.X), (int)MathF.Floor(point.Y), radius, pointAlpha);
        var pixels = Colorize(heat);
        if (texture == null || isNew) texture = new(Width, Height, pixels, TextureFilter.Smooth);
        else texture.SetPixels(pixels);
        return texture;
    }

    /// <summary>What sticks out over the edges is left out.</summary>
    void AddSpot(float[] heat, int x, int y, int radius, float pointAlpha)
    {
        for (var row = Math.Max(0, y - radius); row <= Math.Min(Height - 1, y + radius); row++)
            for (var column = Math.Max(0, x - radius); column <= Math.Min(Width - 1, x + radius); column++)
            {
                var distance = MathF.Sqrt((column - x) * (column - x) + (row - y) * (row - y));
                if (distance < radius) heat[row * Width + column] += pointAlpha * (1 - distance / radius);
            }
    }

    /// <summary>The upper row first; colours are multiplied by their alpha.</summary>
    byte[] Colorize(float[] heat)
    {
        var pixels = new byte[heat.Length * 4];
        for (var i = 0; i < heat.Length; i++)
        {
            var color = ColorOf(heat[i]);
            var alpha = color.A * Alpha;
            var at = ((Height - 1 - i / Width) * Width + i % Width) * 4;
            (pixels[at], pixels[at + 1], pixels[at + 2], pixels[at + 3]) = (Byte(color.R * alpha), Byte(color.G * alpha), Byte(color.B * alpha), Byte(alpha));
        }
        return pixels;

        static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
    }

    Color ColorOf(float heat)
    {
        var step = Math.Clamp(heat, 0, 1) * (gradient.Length - 1);
        var next = (int)MathF.Ceiling(step);
        return next == 0 ? gradient[0] : Color.Lerp(gradient[next - 1], gradient[next], step - next + 1);
    }
}
