using SkiaSharp;

namespace Kiln;

/// <summary>A texture that cameras draw on. Dispose it when it is no longer shown.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    LayeredPicture? layers;
    GlTarget? target;
    SKImage? shown;

    /// <summary>Reads back its pixels. Without a window it is empty.</summary>
    public override Picture ToPicture() => target?.ToPicture() ?? SkiaPictures.Bitmap(SKImage.FromPixelCopy(ImageInfo, new byte[Width * Height * 4]));

    public override void Dispose()
    {
        ForgetImage();
        layers?.Dispose();
        target?.Release();
        (layers, target) = (null, null);
        base.Dispose();
    }

    internal GlTarget TargetOn(GlDevice device)
    {
        if (target != null && target.IsOf(device)) return target;
        layers = null;
        ForgetImage();
        return target = new(device, Width, Height);
    }

    internal LayeredPicture On(Drawing drawing)
    {
        var drawnOn = TargetOn(drawing.Device);
        return layers ??= new(drawing, drawnOn);
    }

    internal override GlTexture On(GlDevice device) => TargetOn(device).Color;

    internal override bool IsOn(GlDevice device) => true;

    /// <summary>Kept for as long as the target lives: the garbage collector would release it on a thread that Skia doesn't allow.</summary>
    internal override SKImage? ToImage() => shown ??= KilnHost.Current.Display.ImageOf(this);

    internal void WasDrawn() => Version++;

    void ForgetImage()
    {
        shown?.Dispose();
        shown = null;
    }
}

/// <summary>The depths of a target, for shaders.</summary>
sealed class DepthTexture(RenderTexture of) : Texture(of.Width, of.Height)
{
    internal override GlTexture On(GlDevice device) => of.TargetOn(device).Depth!;

    internal override bool IsOn(GlDevice device) => true;
}
