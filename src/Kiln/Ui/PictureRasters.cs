using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Kiln;

/// <summary>
/// Renders drawn pictures to pixels on worker threads: the graphics card shows pixels much faster than paths, gradients and shadows.
/// </summary>
sealed class PictureRasters
{
    const long MostBytes = 64 << 20;
    const int LargestSide = 4096;

    /// <summary>They live as long as their picture: a page that is rebuilt brings new ones.</summary>
    readonly ConditionalWeakTable<Picture, List<PictureRaster>> rasters = [];

    readonly ConcurrentQueue<(PictureRaster Raster, SKImage? Image)> finished = [];

    IEnumerable<PictureRaster> Painted => rasters.SelectMany(picture => picture.Value).Where(raster => raster.Image != null);

    /// <summary>Starts making it if it doesn't exist yet; its image arrives in a later frame.</summary>
    public PictureRaster Get(RasterKey key)
    {
        if (Find(key) is { } known) return known;
        var raster = new PictureRaster(key);
        rasters.GetOrCreateValue(key.Picture).Add(raster);
        var (width, height) = key.Pixels;
        raster.IsPending = width is > 0 and <= LargestSide && height is > 0 and <= LargestSide;
        if (raster.IsPending)
            ThreadPool.UnsafeQueueUserWorkItem(static work => work.Rasters.Make(work.Raster), (Rasters: this, Raster: raster), preferLocal: false);
        return raster;
    }

    /// <summary>Returns it only if it already exists.</summary>
    public PictureRaster? Find(RasterKey key)
    {
        if (!rasters.TryGetValue(key.Picture, out var some)) return null;
        foreach (var raster in some)
            if (raster.Key == key) return raster;
        return null;
    }

    /// <summary>Collects what the workers have finished, and drops what hasn't been shown for a while.</summary>
    public void Step()
    {
        if (finished.IsEmpty) return;
        while (finished.TryDequeue(out var done))
        {
            done.Raster.Image = done.Image;
            done.Raster.IsPending = false;
        }
        Shrink();
    }

    public void Clear()
    {
        foreach (var raster in Painted) raster.Image!.Dispose();
        rasters.Clear();
    }

    void Shrink()
    {
        var bytes = Painted.Sum(raster => raster.Bytes);
        if (bytes <= MostBytes) return;
        foreach (var raster in Painted.Where(raster => raster.LastUse < Time.Frame - 60).OrderBy(raster => raster.LastUse).ToArray())
        {
            if (bytes < MostBytes * 3 / 4) return;
            bytes -= raster.Bytes;
            raster.Image!.Dispose();
            raster.Image = null;
            rasters.GetOrCreateValue(raster.Key.Picture).Remove(raster);
        }
    }

    void Make(PictureRaster raster)
    {
        try
        {
            finished.Enqueue((raster, Paint(raster.Key)));
        }
        catch (Exception e)
        {
            finished.Enqueue((raster, null));
            Log.Warn($"A picture can't be painted: {e.Message}");
        }
    }

    static SKImage Paint(RasterKey key)
    {
        var (width, height) = key.Pixels;
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Translate(key.Margin.X, key.Margin.Y);
        surface.Canvas.Scale(key.Scale.X, key.Scale.Y);
        key.Picture.Paint(surface.Canvas, new(0, 0, key.Size.X, key.Size.Y));
        return surface.Snapshot();
    }
}

/// <param name="Size">In canvas units.</param>
/// <param name="Scale">Pixels per unit.</param>
readonly record struct RasterKey(Picture Picture, Vector2 Size, Vector2 Scale)
{
    public bool IsSameDrawing(RasterKey other) => Picture == other.Picture && Size == other.Size;

    /// <summary>Whole pixels around the picture for its overhang, so that edges aligned to screen pixels are aligned here too.</summary>
    public Vector2 Margin => Up(new Vector2(Picture.Overhang) * Scale);

    public (int Width, int Height) Pixels
    {
        get
        {
            var whole = Up(Size * Scale) + 2 * Margin;
            return ((int)whole.X, (int)whole.Y);
        }
    }

    static Vector2 Up(Vector2 pixels) => new(MathF.Ceiling(pixels.X - 0.001f), MathF.Ceiling(pixels.Y - 0.001f));
}

sealed class PictureRaster(RasterKey key)
{
    public RasterKey Key => key;
    public SKImage? Image { get; set; }

    /// <summary>Whether a worker is still at it.</summary>
    public bool IsPending { get; set; }

    public long LastUse { get; set; }
    public long Bytes => Image == null ? 0 : (long)Image.Width * Image.Height * 4;
}
