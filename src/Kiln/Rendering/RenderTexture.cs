using SkiaSharp;

namespace Kiln;

/// <summary>A texture that cameras draw on. Dispose it when nobody shows it any more.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height)
{
    GlTarget? target;

    /// <summary>Reads it back. Without a window it is empty.</summary>
    public override Picture ToPicture() => SkiaPictures.Bitmap(SKImage.FromPixelCopy(ImageInfo, target?.Read() ?? new byte[Width * Height * 4]));

    public override void Dispose()
    {
        target?.Release();
        target = null;
        base.Dispose();
    }

    internal GlTarget TargetOn(GlDevice device) => target != null && target.IsOf(device) ? target : target = new(device, Width, Height);

    internal override GlTexture On(GlDevice device) => TargetOn(device).Color;

    internal override bool IsOn(GlDevice device) => true;

    internal override SKImage? ToImage() => KilnHost.Current.Display.ImageOf(this);

    internal void WasDrawn() => Version++;
}
