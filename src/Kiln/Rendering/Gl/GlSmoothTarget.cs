/*
 * Holds a framebuffer with several samples a pixel, as large as its target. Drawing brings in the
 * target's colours with TakeOver when they must be kept, draws models after Use, and calls
 * HandBack to merge the samples into the target.
 */
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>Stands in for a target while models are drawn, with several samples a pixel, so that their edges come out smooth.</summary>
sealed class GlSmoothTarget : GlThing
{
    readonly GlTarget target;
    readonly uint id;
    readonly uint color;
    readonly uint depth;

    public GlSmoothTarget(GlDevice device, GlTarget target, int samples) : base(device)
    {
        // Set first, because Attach reads the size from it.
        this.target = target;
        id = Gl.GenFramebuffer();
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, id);
        color = Attach(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8, samples);
        depth = Attach(FramebufferAttachment.DepthStencilAttachment, InternalFormat.Depth24Stencil8, samples);
    }

    public void Use()
    {
        Gl.BindFramebuffer(FramebufferTarget.Framebuffer, id);
        Gl.Viewport(0, 0, (uint)target.Width, (uint)target.Height);
    }

    /// <summary>Starts from what the target shows.</summary>
    public void TakeOver() => target.Copy(target.Id, id, ClearBufferMask.ColorBufferBit);

    /// <summary>
    /// Depth goes back along with the colour, whereas TakeOver brings only colour: the depth in
    /// here stays as the models left it.
    /// </summary>
    public void HandBack() => target.Copy(id, target.Id, ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);

    uint Attach(FramebufferAttachment place, InternalFormat format, int samples)
    {
        var buffer = Gl.GenRenderbuffer();
        Gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        Gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)samples, format, (uint)target.Width, (uint)target.Height);
        // Attaches to the framebuffer bound at the moment, so the constructor binds its own before
        // calling this.
        Gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, buffer);
        return buffer;
    }

    protected override void Delete()
    {
        Gl.DeleteFramebuffer(id);
        Gl.DeleteRenderbuffer(color);
        Gl.DeleteRenderbuffer(depth);
    }
}
