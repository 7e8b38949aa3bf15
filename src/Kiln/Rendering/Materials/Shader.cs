using System.Text.RegularExpressions;

namespace Kiln;

/// <summary>
/// How a surface is painted, written in GLSL: <c>vec4 paint()</c> returns a pixel's colour; an optional <c>void shape()</c> first
/// moves the corners. <c>Shaders/frame.glsl</c> shows what both can read; <c>#include "toon"</c> and the like bring in more.
/// </summary>
public sealed partial class Shader(string name, string code)
{
    static int count;

    /// <summary>
    /// Makes a shader for a graphic on a canvas, in Skia's dialect of GLSL: <c>half4 paint(float2 at)</c> returns the colour at a
    /// place between 0, 0 (upper left) and 1, 1; <c>picture(at)</c> is what the graphic shows there, <c>seconds</c> the time.
    /// </summary>
    public static Shader ForCanvas(string name, string code) => new(name, code);

    public string Name { get; } = name;
    public string Code { get; } = code;
    public Blend Blend { get; init; }
    public Cull Cull { get; init; }

    /// <summary>The position in the drawing order: by default 2000 if opaque and 3000 if transparent; up to 2500 counts as opaque.</summary>
    public int Queue
    {
        get => queue ?? (Blend == Blend.None ? 2000 : 3000);
        init => queue = value;
    }

    public bool TestsDepth { get; init; } = true;

    public bool WritesDepth
    {
        get => writesDepth ?? Blend == Blend.None;
        init => writesDepth = value;
    }

    /// <summary>Draws no pixel twice, even across objects: for shadows, which don't add up.</summary>
    public bool DrawsOnce { get; init; }

    /// <summary>Whether fog lies over it.</summary>
    public bool HasFog { get; init; } = true;

    /// <summary>
    /// Whether fog is always computed per corner. Otherwise that depends on the size of the triangles, and each variant is compiled
    /// when it is first needed, which holds up a frame.
    /// </summary>
    public bool HasFogAtCorners { get; init; }

    /// <summary>The kind of surface, for cameras that draw everything of a kind with another shader.</summary>
    public string Tag { get; init; } = "";

    /// <summary>Values for materials that don't set their own.</summary>
    public MaterialValues Defaults { get; init; } = new();

    /// <summary>Whether it looks different from frame to frame by itself.</summary>
    public bool MovesByItself { get; } = TimeWord().IsMatch(code);

    internal int Id { get; } = Interlocked.Increment(ref count);

    readonly int? queue;
    readonly bool? writesDepth;

    public override string ToString() => Name;

    [GeneratedRegex(@"\bseconds\b")]
    private static partial Regex TimeWord();
}
