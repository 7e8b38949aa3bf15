using System.Numerics;
using SkiaSharp;

namespace Kiln;

/// <summary>Skia on the same context: it paints canvases on our targets and our textures on its canvases.</summary>
sealed class SkiaPainter : IDisposable
{
    const uint Rgba8 = 0x8058;
    const uint Texture2D = 0x0DE1;

    /// <summary>Milliseconds for which an unused picture stays cached on the graphics card.</summary>
    const long Patience = 10_000;

    /// <summary>The cache's size in full screens of pixels: a busy page needs up to two thirds of it.</summary>
    const int MostScreens = 16;

    const long LeastRoom = 64 << 20, MostRoom = 256 << 20;

    readonly GlDevice device;
    readonly GRGlInterface gl;
    readonly GRContext context;

    public SkiaPainter(GlDevice device, IGlSurface surface)
    {
        this.device = device;
        // Some drivers crash when they are asked for functions of EGL under X11.
        gl = GRGlInterface.CreateOpenGl(name => name.StartsWith("egl") ? 0 : surface.GetProcAddress(name));
        context = GRContext.CreateGl(gl) ?? throw new InvalidOperationException("Skia can't draw with this OpenGL.");
        context.SetResourceCacheLimit(LeastRoom);
    }

    /// <param name="target">Null is the window, whose first row is the bottom one.</param>
    public SKSurface Begin(GlTarget? target, Vector2 size)
    {
        context.ResetContext();
        MakeRoom(size);
        using var info = new GRBackendRenderTarget((int)size.X, (int)size.Y, 0, 8, new GRGlFramebufferInfo(target?.Id ?? 0, Rgba8));
        return SKSurface.Create(context, info, target == null ? GRSurfaceOrigin.BottomLeft : GRSurfaceOrigin.TopLeft, SKColorType.Rgba8888);
    }

    public void End()
    {
        context.Flush();
        context.PurgeUnusedResources(Patience);
        device.Forget();
    }

    public SKImage ImageOf(GlTexture texture, int width, int height)
    {
        using var info = new GRBackendTexture(width, height, false, new GRGlTextureInfo(Texture2D, texture.Id, Rgba8));
        return SKImage.FromTexture(context, info, GRSurfaceOrigin.TopLeft, SKColorType.Rgba8888, SKAlphaType.Premul);
    }

    /// <summary>Grows with the largest target.</summary>
    void MakeRoom(Vector2 size)
    {
        var wanted = Math.Min((long)(size.X * size.Y) * 4 * MostScreens, MostRoom);
        if (wanted > context.GetResourceCacheLimit()) context.SetResourceCacheLimit(wanted);
    }

    public void Dispose()
    {
        context.Dispose();
        gl.Dispose();
    }
}
