using System.Numerics;

namespace Kiln;

sealed unsafe partial class GlDevice
{
    readonly Dictionary<(Shader, ShaderUse), GlProgram?> programs = [];
    readonly HashSet<(Shader, string)> toldMissing = [];

    /// <summary>Whether nobody sees what is being drawn: missing values may still be set later.</summary>
    public bool IsUnseen { get; set; }

    /// <summary>The shader compiled for this use; a garish one if it doesn't compile.</summary>
    public GlProgram ProgramOf(Shader shader, ShaderUse use)
    {
        if (!programs.TryGetValue((shader, use), out var found)) programs[(shader, use)] = found = GlProgram.Make(this, shader, use);
        return found ?? ProgramOf(Shaders.Broken, use with { Keywords = "" });
    }

    /// <summary>Stands in for a value that nobody set: reported once, and easy to spot.</summary>
    public (Vector4, object) MissingValue(Shader shader, string name)
    {
        if (!IsUnseen && toldMissing.Add((shader, name))) Log.Warn($"Nobody gave shader \"{shader.Name}\" its value {name}.");
        return (new(1, 0, 0.8f, 1), Texture.Missing);
    }
}
