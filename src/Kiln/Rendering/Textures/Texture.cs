using SkiaSharp;

namespace Kiln;

public enum TextureFilter
{
    /// <summary>Hard pixels.</summary>
    Pixels,
    Smooth,

    /// <summary>Also smooth when shown much smaller than it is.</summary>
    Mipmaps
}

/// <summary>Pixels for materials and for raw images of the interface. Make it on any thread; it is uploaded when it is first drawn.</summary>
public class Texture : IDisposable
{
    /// <summary>Empty while only the graphics card has them.</summary>
    byte[][] levels = [];
    GlTexture? gl;
    SKImage? image;

    /// <param name="pixels">RGBA of each pixel, top row first. The texture keeps the array.</param>
    public Texture(int width, int height, byte[] pixels, TextureFilter filter = TextureFilter.Mipmaps) : this(width, height)
    {
        if (pixels.Length != width * height * 4) throw new ArgumentException($"{width} x {height} pixels have {width * height * 4} bytes, not {pixels.Length}.");
        Filter = filter;
        Take(pixels);
    }

    private protected Texture(int width, int height)
    {
        if (width <= 0 || height <= 0) throw new ArgumentException($"A texture can't be {width} x {height} pixels large.");
        (Width, Height) = (width, height);
    }

    public static Texture White { get; } = new(1, 1, [255, 255, 255, 255], TextureFilter.Pixels);

    /// <summary>Replaces missing textures.</summary>
    internal static Texture Missing { get; } = new(2, 2, [255, 0, 200, 255, 40, 0, 40, 255, 40, 0, 40, 255, 255, 0, 200, 255], TextureFilter.Pixels) { Repeats = true };

    /// <summary>Renders a picture, at its natural size unless another is given. Its colours are premultiplied by alpha.</summary>
    public static Texture From(Picture picture, int width = 0, int height = 0, TextureFilter filter = TextureFilter.Mipmaps)
    {
        width = width > 0 ? width : (int)MathF.Ceiling(picture.Width);
        height = height > 0 ? height : (int)MathF.Ceiling(picture.Height);
        return new(width, height, picture.ToPixels(width, height), filter);
    }

    public int Width { get; }
    public int Height { get; }

    public TextureFilter Filter { get; init; } = TextureFilter.Smooth;

    /// <summary>Whether it repeats beyond its edges instead of extending its outermost pixels.</summary>
    public bool Repeats { get; init; }

    /// <summary>Grows whenever it shows something else.</summary>
    public long Version { get; private protected set; }

    /// <summary>Shows new pixels of the same size, as a movie does.</summary>
    public void SetPixels(byte[] pixels)
    {
        Take(pixels);
        image?.Dispose();
        image = null;
        Version++;
    }

    /// <summary>A snapshot of what it shows now.</summary>
    public virtual Picture ToPicture() => SkiaPictures.Bitmap(SKImage.FromPixelCopy(ImageInfo, Pixels));

    public virtual void Dispose()
    {
        gl?.Release();
        image?.Dispose();
        image = null;
        GC.SuppressFinalize(this);
    }

    internal virtual GlTexture On(GlDevice device)
    {
        if (IsOn(device)) return gl!;
        if (gl == null || !gl.IsOf(device)) gl = new(device, Width, Height, Filter, Repeats, levels, Version);
        else gl.Fill(levels, Version);
        levels = [];
        device.Textures.AddOrUpdate(this, gl);
        return gl;
    }

    /// <summary>Saves the pixels before the card's copy is lost with its window: the next window needs them.</summary>
    internal void TakeBack()
    {
        if (levels.Length == 0 && gl is { IsReleased: false }) Take(gl.ToPixels());
    }

    void Take(byte[] pixels) => levels = Filter == TextureFilter.Mipmaps ? Mipmaps.Of(Width, Height, pixels) : [pixels];

    byte[]? Pixels => levels.Length > 0 ? levels[0] : gl is { IsReleased: false } ? gl.ToPixels() : null;

    internal virtual bool IsOn(GlDevice device) => gl != null && gl.IsOf(device) && gl.Version == Version;

    /// <summary>Paints a part of it, in pixels from its upper left corner, into a rectangle of a canvas.</summary>
    internal void Paint(SKCanvas canvas, SKRect part, SKRect area, SKPaint? paint = null)
    {
        if (ToImage() is { } shown) canvas.DrawImage(shown, part, area, new SKSamplingOptions(Filter == TextureFilter.Pixels ? SKFilterMode.Nearest : SKFilterMode.Linear), paint);
    }

    /// <summary>An image for painting, owned by the texture and valid until the texture changes. Null if there is nothing to show.</summary>
    internal virtual SKImage? ToImage() => image ??= Pixels is { } pixels ? SKImage.FromPixelCopy(ImageInfo, pixels) : null;

    private protected SKImageInfo ImageInfo => new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
}
