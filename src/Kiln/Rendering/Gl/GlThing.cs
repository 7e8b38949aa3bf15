using Silk.NET.OpenGL;

namespace Kiln;

/// <summary>A resource on the graphics card. When nothing refers to it any more, the device deletes it before a later frame.</summary>
abstract class GlThing(GlDevice device)
{
    protected GlDevice Device { get; } = device;

    protected GL Gl => Device.Gl;

    public bool IsOf(GlDevice other) => Device == other && !IsReleased;

    public bool IsReleased { get; private set; }

    /// <summary>On the main thread only.</summary>
    public void Release()
    {
        if (IsReleased) return;
        IsReleased = true;
        GC.SuppressFinalize(this);
        if (!Device.IsOver) Delete();
    }

    protected abstract void Delete();

    ~GlThing() => Device.ReleaseLater(this);
}
