using System.Numerics;
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Kiln;

/// <summary>Something to draw on: a texture, usually with depth and stencil. Its first row is the top one.</summary>
sealed unsafe class GlTarget : GlThing
{
    GlSmoothTarget? smooth;

    public GlTarget(GlDevice device, int width, int height, bool hasDepth = true) : base(device)
    {
        (Width, Height) = (width, height);
        Color = new(device, width, height, TextureFilter.Smooth, repeats: false, [], 0);
        Id = Gl.GenFramebuffer();
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        Gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Color.Id, 0);
        if (!hasDepth) return;
        Depth = GlTexture.ForDepth(device, width, height);
        Gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, TextureTarget.Texture2D, Depth.Id, 0);
    }

    public uint Id { get; }
    public GlTexture Color { get; }
    public GlTexture? Depth { get; }
    public int Width { get; }
    public int Height { get; }
    public Vector2 Size => new(Width, Height);

    public void Use()
    {
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        Gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    public Picture ToPicture()
    {
        var pixels = new byte[Width * Height * 4];
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Id);
        fixed (byte* to = pixels) Gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, to);
        return SkiaPictures.Bitmap(SKImage.FromPixelCopy(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul), pixels));
    }

    /// <summary>To a target of the same size.</summary>
    public void CopyTo(GlTarget other) => Copy(Id, other.Id, ClearBufferMask.ColorBufferBit);

    /// <summary>Only a part of it, in pixels from the upper left corner.</summary>
    public void CopyTo(GlTarget other, SKRectI part)
    {
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Id);
        Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, other.Id);
        Gl.BlitFramebuffer(part.Left, part.Top, part.Right, part.Bottom, part.Left, part.Top, part.Right, part.Bottom, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    public void CopyDepthTo(GlTarget other) => Copy(Id, other.Id, ClearBufferMask.DepthBufferBit);

    /// <summary>Copies to the window, whose first row is the bottom one.</summary>
    public void Show() => Copy(Id, 0, ClearBufferMask.ColorBufferBit);

    /// <summary>The target with smooth edges that models are drawn on first; null where the processor does the drawing.</summary>
    public GlSmoothTarget? Smooth => Device.Samples > 1 ? smooth ??= new(Device, this, Device.Samples) : null;

    internal void Copy(uint from, uint to, ClearBufferMask what)
    {
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from);
        Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        var (first, last) = to == 0 ? (Height, 0) : (0, Height);
        Gl.BlitFramebuffer(0, 0, Width, Height, 0, first, Width, last, what, BlitFramebufferFilter.Nearest);
    }

    protected override void Delete()
    {
        smooth?.Release();
        Color.Release();
        Depth?.Release();
        Gl.DeleteFramebuffer(Id);
    }
}
