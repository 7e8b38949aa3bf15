using SkiaSharp;

namespace Kiln;

/// <summary>Shows a texture or a part of one, such as a camera's picture or a movie.</summary>
public sealed class RawImage : Graphic
{
    Texture? texture;
    Rect part = new(0, 0, 1, 1);

    /// <summary>Null draws nothing.</summary>
    public Texture? Texture
    {
        get => texture;
        set => Set(ref texture, value);
    }

    /// <summary>In fractions of the texture, with 0, 0 at its lower left. A negative width or height mirrors it.</summary>
    public Rect Part
    {
        get => part;
        set => Set(ref part, value);
    }

    internal override void Paint(UiPainter painter)
    {
        if (texture == null || part.Width == 0 || part.Height == 0) return;
        var area = UiPainter.AreaOf(Rect);
        var (width, height) = (texture.Width, texture.Height);
        var source = new SKRect(
            MathF.Min(part.Left, part.Right) * width, (1 - MathF.Max(part.Bottom, part.Top)) * height,
            MathF.Max(part.Left, part.Right) * width, (1 - MathF.Min(part.Bottom, part.Top)) * height);
        var isMirrored = part.Width < 0 || part.Height < 0;
        if (isMirrored)
        {
            painter.Target.Save();
            painter.Target.Scale(part.Width < 0 ? -1 : 1, part.Height < 0 ? -1 : 1, area.MidX, area.MidY);
        }
        painter.DrawTexture(texture, source, area, Color);
        if (isMirrored) painter.Target.Restore();
    }
}
