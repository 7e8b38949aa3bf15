/*
 * Wraps an OpenGL context and remembers the program, vertex array, textures and draw state last
 * set, so that each Use method can return early when nothing changes. That memory holds only while
 * changes go through these methods; after other code has drawn, Forget must be called. Things to
 * delete are queued by ReleaseLater and really released in ReleaseForgotten, which Drawing calls
 * at the start of a frame.
 */
using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>The graphics card: one context, with its known state remembered so that nothing is set twice.</summary>
sealed unsafe partial class GlDevice : IDisposable
{
    /// <summary>
    /// A concurrent queue, so that things can be handed in from any thread while the deleting stays
    /// with the caller of ReleaseForgotten.
    /// </summary>
    readonly ConcurrentQueue<GlThing> toRelease = [];
    readonly uint[] boundTextures = new uint[16];
    uint program;
    uint vertexArray;
    DrawState? drawState;

    public GlDevice(IGlSurface surface)
    {
        // The context has to be current before its functions are looked up and called.
        surface.MakeCurrent();
        Gl = GL.GetApi(surface.GetProcAddress);
        var name = Gl.GetStringS(StringName.Renderer) ?? "";
        IsSoftware = name.Contains("llvmpipe", StringComparison.OrdinalIgnoreCase) || name.Contains("soft", StringComparison.OrdinalIgnoreCase);
        // Stays 0 when the processor draws.
        if (!IsSoftware) Samples = 4;
        Forget();
    }

    public GL Gl { get; }

    /// <summary>Whether the processor does the drawing: then every pixel counts, and smooth edges aren't worth the time.</summary>
    public bool IsSoftware { get; }

    /// <summary>Samples per pixel, to smooth the edges of models.</summary>
    public int Samples { get; set; }

    public bool IsOver { get; private set; }

    /// <summary>Textures whose pixels are only on the graphics card.</summary>
    public ConditionalWeakTable<Texture, GlTexture> Textures { get; } = [];

    public void ReleaseLater(GlThing thing) => toRelease.Enqueue(thing);

    public void ReleaseForgotten()
    {
        while (toRelease.TryDequeue(out var thing)) thing.Release();
        ReleaseSpare();
    }

    /// <summary>For when other code has drawn: restores the state we rely on and assumes nothing else.</summary>
    public void Forget()
    {
        (program, vertexArray, drawState) = (uint.MaxValue, uint.MaxValue, null);
        // The largest number stands for unknown: it matches no id in use, not even 0, so the next
        // request really binds.
        Array.Fill(boundTextures, uint.MaxValue);
        Unclip();
        Gl.Disable(EnableCap.StencilTest);
        Gl.Disable(EnableCap.FramebufferSrgb);
        Gl.ColorMask(true, true, true, true);
        // Where DrawsOnce turns the stencil test on, a pixel passes at 0 and is raised to 1, so a
        // second triangle there is rejected.
        Gl.StencilFunc(StencilFunction.Equal, 0, 0xff);
        Gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Incr);
        Gl.StencilMask(0xff);
        // Slot 3 holds a mesh's colours; a mesh without any gets white.
        Gl.VertexAttrib4(3, 1f, 1f, 1f, 1f);
        Gl.FrontFace(FrontFaceDirection.Ccw);
        Gl.BlendEquation(BlendEquationModeEXT.FuncAdd);
        Gl.PixelStore(PixelStoreParameter.UnpackAlignment, 4);
        Gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
        Gl.PixelStore(PixelStoreParameter.PackAlignment, 4);
        Gl.PixelStore(PixelStoreParameter.PackRowLength, 0);
        // A bound sampler would override the settings of the texture itself.
        for (var unit = 0u; unit < boundTextures.Length; unit++) Gl.BindSampler(unit, 0);
    }

    public void UseProgram(uint id)
    {
        if (program == id) return;
        Gl.UseProgram(id);
        program = id;
    }

    public void UseVertexArray(uint id)
    {
        if (vertexArray == id) return;
        Gl.BindVertexArray(id);
        vertexArray = id;
    }

    public void UseTexture(int unit, uint id)
    {
        if (boundTextures[unit] == id) return;
        Gl.ActiveTexture(TextureUnit.Texture0 + unit);
        Gl.BindTexture(TextureTarget.Texture2D, id);
        boundTextures[unit] = id;
    }

    /// <summary>Binds a texture to create or fill it, on the last unit, which is reserved for this.</summary>
    public void EditTexture(uint id)
    {
        // Makes UseTexture bind even a texture that is already there, because that also makes the
        // last unit active, and edits go to the active unit.
        boundTextures[^1] = uint.MaxValue;
        UseTexture(boundTextures.Length - 1, id);
    }

    /// <summary>A deleted texture's number may be reused.</summary>
    public void ForgetTexture(uint id)
    {
        for (var i = 0; i < boundTextures.Length; i++)
            if (boundTextures[i] == id) boundTextures[i] = uint.MaxValue;
    }

    public void Use(in DrawState state)
    {
        if (drawState == state) return;
        Switch(EnableCap.CullFace, state.Cull != Cull.Nothing);
        if (state.Cull != Cull.Nothing) Gl.CullFace(state.Cull == Cull.Back ? TriangleFace.Back : TriangleFace.Front);
        // OpenGL writes no depth while the test is off, so a state that only writes keeps it on
        // and lets everything pass.
        Switch(EnableCap.DepthTest, state.TestsDepth || state.WritesDepth);
        Gl.DepthFunc(state.TestsDepth ? DepthFunction.Lequal : DepthFunction.Always);
        Gl.DepthMask(state.WritesDepth);
        Switch(EnableCap.StencilTest, state.DrawsOnce);
        Switch(EnableCap.Blend, state.Blend != Blend.None);
        switch (state.Blend)
        {
            case Blend.Alpha:
                // The source isn't multiplied by its alpha here, as its colours already are.
                Gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
                break;
            case Blend.Add:
                // Colours add up, while the target keeps its alpha.
                Gl.BlendFuncSeparate(BlendingFactor.One, BlendingFactor.One, BlendingFactor.Zero, BlendingFactor.One);
                break;
            case Blend.Multiply:
                // The colour becomes source times target; the alpha stays as it was.
                Gl.BlendFuncSeparate(BlendingFactor.DstColor, BlendingFactor.Zero, BlendingFactor.Zero, BlendingFactor.One);
                break;
        }
        drawState = state;
    }

    void Switch(EnableCap what, bool on)
    {
        if (on) Gl.Enable(what);
        else Gl.Disable(what);
    }

    public void Dispose()
    {
        // Textures are taken back before IsOver is set, while the device still counts as working.
        foreach (var (texture, _) in Textures) texture.TakeBack();
        IsOver = true;
        // An entry is null if its shader didn't compile.
        foreach (var shader in programs.Values) shader?.Release();
        programs.Clear();
    }
}
