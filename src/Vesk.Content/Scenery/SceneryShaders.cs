using System.Text.RegularExpressions;
using Kiln;

namespace Vesk.Content.Scenery;

/// <summary>How the surfaces of the drawn world are painted. The colours that they share are set by <see cref="TownLight"/>.</summary>
static partial class SceneryShaders
{
    public static Shader Ground { get; } = new("Town ground", Code("ground")) { Queue = 2400, HasFogAtCorners = true };

    public static Shader Houses { get; } = new("Houses", Code("houses")) { Queue = 2000, HasFogAtCorners = true };

    /// <summary>Soft edges without sorting: drawn after the ground, they cover whatever is behind them.</summary>
    public static Shader Trees { get; } = new("Trees", Code("trees")) { Queue = 2410, Blend = Blend.Alpha, Cull = Cull.Nothing, WritesDepth = true, HasFogAtCorners = true };

    public static Shader Marks { get; } = new("Marks", Code("marks")) { Queue = 2405, Blend = Blend.Alpha, Cull = Cull.Nothing, WritesDepth = false, HasFogAtCorners = true };

    public static Shader Yards { get; } = new("Yards", Code("yards")) { Queue = 2404, Blend = Blend.Alpha, Cull = Cull.Nothing, WritesDepth = false, HasFogAtCorners = true };

    public static Shader Traffic { get; } = new("Traffic", Code("traffic")) { HasFogAtCorners = true };

    /// <summary>Behind everything, without fog of its own.</summary>
    public static Shader Horizon { get; } = new("Horizon", Code("horizon")) { Queue = 2495, Cull = Cull.Nothing, WritesDepth = false, HasFog = false };

    public static Shader Lamps { get; } = new("Lamps", Code("lamps")) { Queue = 2406, Blend = Blend.Add, Cull = Cull.Nothing, WritesDepth = false, HasFogAtCorners = true };

    /// <summary>Rings and discs lie over sunken roofs, but behind stadiums and below figures.</summary>
    public static Shader Radar { get; } = new("Radar", Code("radar")) { Queue = 2484, Blend = Blend.Alpha, Cull = Cull.Nothing, WritesDepth = false, HasFogAtCorners = true };

    public static Shader Disc { get; } = new("Disc", Code("disc")) { Queue = 2485, Blend = Blend.Alpha, Cull = Cull.Nothing, WritesDepth = false, HasFogAtCorners = true };

    public static Shader Stadium { get; } = new("Stadium", Code("stadium")) { HasFogAtCorners = true };

    public static Shader Forecourt { get; } = new("Forecourt", Code("forecourt")) { Queue = 2407, Blend = Blend.Alpha, Cull = Cull.Nothing, WritesDepth = false, HasFogAtCorners = true };

    public static Shader Aura { get; } = new("Aura", Code("aura")) { Queue = 2408, Blend = Blend.Alpha, Cull = Cull.Nothing, WritesDepth = false, HasFogAtCorners = true };

    public static Shader Beam { get; } = new("Beam", Code("beam")) { Blend = Blend.Alpha, Cull = Cull.Nothing, HasFogAtCorners = true };

    public static Shader Zone { get; } = new("Zone", Code("zone")) { Queue = 2483, Blend = Blend.Alpha, Cull = Cull.Nothing, WritesDepth = false };

    /// <summary>Over everything, and never in fog.</summary>
    public static Shader Plate { get; } = new("Plate", Code("plate")) { Queue = 3500, Blend = Blend.Alpha, Cull = Cull.Nothing, TestsDepth = false, WritesDepth = false, HasFog = false, Defaults = new MaterialValues().Set("_Plate", System.Numerics.Vector3.One) };

    /// <summary>Files include each other by name, as the engine's own do.</summary>
    internal static string Code(string name) => Include().Replace(File(name), match => Find(match.Groups[1].Value) ?? match.Value);

    static string File(string name) => Find(name) ?? throw new ArgumentException($"There is no shader file \"{name}\".");

    static string? Find(string name)
    {
        using var stream = typeof(SceneryShaders).Assembly.GetManifestResourceStream($"Vesk.Content.Shaders.{name}.glsl");
        return stream == null ? null : new StreamReader(stream).ReadToEnd();
    }

    [GeneratedRegex("""^\s*#include "(\w+)".*$""", RegexOptions.Multiline)]
    private static partial Regex Include();
}
