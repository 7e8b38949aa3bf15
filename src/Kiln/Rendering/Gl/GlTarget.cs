using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>Something to draw on: a texture with depth and stencil. Its first row is the upper one.</summary>
sealed unsafe class GlTarget : GlThing
{
    readonly uint depth;

    public GlTarget(GlDevice device, int width, int height, bool hasDepth = true) : base(device)
    {
        (Width, Height) = (width, height);
        Color = new(device, width, height, TextureFilter.Smooth, repeats: false, [], 0);
        Id = Gl.GenFramebuffer();
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        Gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Color.Id, 0);
        if (!hasDepth) return;
        depth = Gl.GenRenderbuffer();
        Gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, depth);
        Gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Depth24Stencil8, (uint)width, (uint)height);
        Gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthStencilAttachment, RenderbufferTarget.Renderbuffer, depth);
    }

    public uint Id { get; }
    public GlTexture Color { get; }
    public int Width { get; }
    public int Height { get; }

    public void Use()
    {
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, Id);
        Gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    /// <summary>Red, green, blue, alpha; the upper row first.</summary>
    public byte[] Read()
    {
        var pixels = new byte[Width * Height * 4];
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Id);
        fixed (byte* to = pixels) Gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, to);
        return pixels;
    }

    /// <summary>Copies it to a target of the same size, or shows it on a window, whose rows run upwards.</summary>
    public void CopyTo(GlTarget? other, int width, int height)
    {
        Gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Id);
        Gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, other?.Id ?? 0);
        if (other != null) Gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, width, height, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        else Gl.BlitFramebuffer(0, 0, Width, Height, 0, height, width, 0, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
    }

    protected override void Delete()
    {
        Color.Release();
        if (depth != 0) Gl.DeleteRenderbuffer(depth);
        Gl.DeleteFramebuffer(Id);
    }
}
