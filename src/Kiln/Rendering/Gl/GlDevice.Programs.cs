using System.Numerics;

namespace Kiln;

sealed unsafe partial class GlDevice
{
    readonly Dictionary<(Shader, ShaderUse), GlProgram?> programs = [];
    readonly HashSet<(Shader, string)> toldMissing = [];

    /// <summary>Whether nobody sees what is being drawn. Its values may come later, then.</summary>
    public bool IsUnseen { get; set; }

    /// <summary>The shader as it is used here; a striking one if it can't be translated.</summary>
    public GlProgram ProgramOf(Shader shader, ShaderUse use)
    {
        if (!programs.TryGetValue((shader, use), out var found)) programs[(shader, use)] = found = GlProgram.Make(this, shader, use);
        return found ?? ProgramOf(Shaders.Broken, use with { Keywords = "" });
    }

    /// <summary>What a shader gets where nobody gave a value: told once, and easy to see.</summary>
    public (Vector4, object) MissingValue(Shader shader, string name)
    {
        if (!IsUnseen && toldMissing.Add((shader, name))) Log.Warn($"Nobody gave shader \"{shader.Name}\" its value {name}.");
        return (new(1, 0, 0.8f, 1), Texture.Missing);
    }
}
