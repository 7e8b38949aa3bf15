namespace Kiln;

/// <summary>A window or offscreen context to draw on: OpenGL 3.3 core, used on the main thread only.</summary>
interface IGlSurface
{
    /// <summary>In pixels.</summary>
    int Width { get; }

    int Height { get; }

    /// <summary>Whether it covers the whole screen.</summary>
    bool IsFullScreen { get; set; }

    /// <summary>The address of an OpenGL function, 0 if there is none.</summary>
    nint GetProcAddress(string name);

    void MakeCurrent();

    /// <summary>Shows what was drawn. Not called in frames in which nothing changed.</summary>
    void Present();
}
