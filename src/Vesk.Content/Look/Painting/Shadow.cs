using System.Collections.Concurrent;
using Kiln;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>A soft shadow. It is blurred once for each shape and stretched after that.</summary>
sealed class Shadow
{
    public static readonly Shadow Card = new("card");
    public static readonly Shadow Button = new("button");
    public static readonly Shadow Plate = new("plate");
    public static readonly Shadow Sheet = new("sheet");
    public static readonly Shadow Dialog = new("dialog");

    /// <summary>Enough for every control; beyond this many shapes the cache starts over.</summary>
    const int MostPatches = 400;

    readonly ConcurrentDictionary<(int, int, int), Patch> patches = new();
    readonly float down;
    readonly float blur;
    readonly Color color;

    Shadow(string name) : this(Tokens.Number($"shadow.{name}.dy"), Tokens.Number($"shadow.{name}.blur"), Tokens.Color($"shadow.{name}.color"))
    {
    }

    public Shadow(float down, float blur, Color color)
    {
        this.down = down;
        this.blur = blur;
        this.color = color;
    }

    /// <summary>How far it shows beyond what casts it.</summary>
    public float Reach => Blurred + MathF.Abs(down);

    float Blurred => blur * 1.5f;

    public void PaintBelow(SKCanvas canvas, SKRect area, float radius)
    {
        radius = MathF.Min(radius, MathF.Min(area.Width, area.Height) / 2);
        // The corners of a patch stay as they are and its middle is stretched, so a wide shape needs no patch of its own.
        var full = 2 * (radius + Blurred) + 4;
        var width = Step(MathF.Min(area.Width, full));
        var height = Step(MathF.Min(area.Height, full));
        if (patches.Count > MostPatches) patches.Clear();
        var patch = patches.GetOrAdd((width, height, Step(radius)), static (key, shadow) => shadow.Make(key.Item1, key.Item2, key.Item3), this);

        area.Offset(0, down);
        area.Inflate(Blurred, Blurred);
        canvas.Save();
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(1 / patch.Scale);
        canvas.DrawImageNinePatch(patch.Image, patch.Middle, new(0, 0, area.Width * patch.Scale, area.Height * patch.Scale), SKFilterMode.Linear);
        canvas.Restore();
    }

    Patch Make(int width, int height, int radius)
    {
        // A wide blur has no detail, so few pixels carry it.
        var scale = Math.Clamp(14 / blur, 0.2f, 1);
        var size = new SKSizeI((int)MathF.Ceiling((width + 2 * Blurred) * scale), (int)MathF.Ceiling((height + 2 * Blurred) * scale));
        using var surface = SKSurface.Create(new SKImageInfo(size.Width, size.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var filter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, blur / 2 * scale);
        using var paint = new SKPaint { IsAntialias = true, Color = color.ToSk(), MaskFilter = filter };
        var shape = new SKRect(Blurred * scale, Blurred * scale, size.Width - Blurred * scale, size.Height - Blurred * scale);
        surface.Canvas.DrawRoundRect(shape, radius * scale, radius * scale, paint);
        return new(surface.Snapshot(), SKRectI.Create(size.Width / 2, size.Height / 2, 1, 1), scale);
    }

    static int Step(float length) => Math.Max(2, (int)MathF.Round(length / 2) * 2);

    sealed record Patch(SKImage Image, SKRectI Middle, float Scale);
}
