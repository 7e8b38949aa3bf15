using System.Numerics;
using Kiln;
using SkiaSharp;

namespace Vesk.Content.Scenery;

/// <summary>What lies behind the town: a ring of hills, towers and clouds under the sky. It moves with the eye.</summary>
public static class Horizon
{
    const int Width = 2048, Height = 256, Sides = 36, Repeats = 5;

    /// <summary>Where the texture ends, as the tangent of the angle above the horizon.</summary>
    const float TextureTop = 0.26f, Bottom = -0.06f;

    /// <summary>Rows of corners: the tangent of their angle above the horizon, and which of the sky's colours they have.</summary>
    static readonly (float Height, Color Share)[] rows =
    [
        (Bottom, Color.Black), (0, new(0.4f, 0, 0)), (0.05f, new(0.75f, 0.25f, 0)), (0.12f, new(0, 1, 0)), (TextureTop, new(0, 0.1f, 0.9f)), (1, new(0, 0, 1))
    ];

    static readonly Lazy<Material> material = new(static () => new(SceneryShaders.Horizon)
    {
        Texture = new(Width, Height, SkiaPictures.Draw(new(Width, Height), (canvas, _) => Paint(canvas)).ToPixels(Width, Height)) { Repeats = true }
    });

    static readonly Lazy<Mesh> mesh = new(static () =>
    {
        var builder = new MeshBuilder();
        for (var i = 0; i <= Sides; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / Sides);
            foreach (var (height, share) in rows)
            {
                builder.Color = share;
                var v = 1 - (MathF.Min(height, TextureTop) - Bottom) / (TextureTop - Bottom);
                builder.Corner(new(sin, height, cos), Vector3.UnitY, new((float)i * Repeats / Sides, Math.Clamp(v, 0.004f, 0.996f)));
            }
            if (i == 0) continue;
            for (var row = 0; row + 1 < rows.Length; row++)
            {
                var (a, b) = ((i - 1) * rows.Length + row, i * rows.Length + row);
                builder.Triangle(a, a + 1, b + 1);
                builder.Triangle(a, b + 1, b);
            }
        }
        return builder.Build("Horizon").WithRoom(1e6f, 1e6f);
    });

    public static MeshRenderer Build() => new(mesh.Value, material.Value);

    static void Paint(SKCanvas canvas)
    {
        canvas.Clear(SKColors.Black);
        var dice = new SeededDice(11);
        // Where the horizon lies on the picture.
        const float ground = Height * TextureTop / (TextureTop - Bottom);
        using var clouds = new SKPaint { IsAntialias = true, Color = new(0, 0, 255) };
        for (var i = 0; i < 7; i++) PaintCloud(canvas, clouds, 120 + i * 290, 30 + dice.Next() * 70, 60 + dice.Next() * 70);
        PaintHills(canvas, new(255, 0, 0), ground, 34, 3, 0.7f);
        using var towers = new SKPaint { IsAntialias = true, Color = new(0, 255, 0) };
        for (var x = 0f; x < Width; x += 16 + dice.Next() * 40)
        {
            var (width, height) = (12 + dice.Next() * 18, 12 + 52 * dice.Next() * dice.Next());
            canvas.DrawRect(x, ground - 12 - height, width, height + 20, towers);
        }
        PaintHills(canvas, new(0, 255, 0), ground, 15, 5, 2.1f);
    }

    static void PaintCloud(SKCanvas canvas, SKPaint paint, float x, float y, float size)
    {
        canvas.Save();
        canvas.ClipRect(new(x - size * 2, 0, x + size * 2, y + size * 0.22f));
        foreach (var (dx, dy, radius) in (ReadOnlySpan<(float, float, float)>)[(-0.95f, 0.12f, 0.42f), (-0.4f, 0, 0.62f), (0.25f, -0.04f, 0.7f), (0.95f, 0.1f, 0.46f)])
            // A degree is twice as wide as high on the picture.
            canvas.DrawOval(x + dx * size, y + dy * size, radius * size, radius * size * 0.5f, paint);
        canvas.Restore();
    }

    /// <summary>Paints a whole number of waves, so that the ring closes.</summary>
    static void PaintHills(SKCanvas canvas, SKColor color, float ground, float height, int waves, float shift)
    {
        using var outline = new SKPathBuilder();
        outline.MoveTo(0, Height);
        for (var x = 0; x <= Width; x += 8)
        {
            var turn = MathF.Tau * x / Width;
            outline.LineTo(x, ground - height * (0.6f + 0.28f * MathF.Sin(turn * waves + shift) + 0.18f * MathF.Sin(turn * (waves * 2 + 1) + shift * 3)));
        }
        outline.LineTo(Width, Height);
        using var shape = outline.Detach();
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(shape, paint);
    }
}
