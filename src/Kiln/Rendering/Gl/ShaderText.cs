/*
 * Assembles the GLSL source for a shader: the version line, the defines, the "frame" file, the
 * shader's own code with its includes filled in, and the "main" file. The defines precede the rest
 * because the preprocessor only knows what was defined above a condition. File reads the engine's
 * texts from the assembly's resources and keeps them in a shared dictionary.
 */
using System.Collections.Concurrent;
using System.Text;
using System.Text.RegularExpressions;

namespace Kiln;

/// <summary>Wraps a shader's code in the engine's own.</summary>
static partial class ShaderText
{
    static readonly ConcurrentDictionary<string, string> files = [];

    public static string Of(Shader shader, ShaderUse use, bool corners)
    {
        var text = new StringBuilder("#version 330 core\n");
        if (corners) Define("CORNERS");
        if (use.HasFog) Define("FOG");
        if (use.IsSmall) Define("FOG_IN_CORNERS");
        if (use.IsTextured) Define("TEXTURED");
        if (use.FillsPicture) Define("WHOLE");
        if (shader.Blend is Blend.Alpha) Define("BLENDED");
        if (shader.Blend is Blend.Add) Define("BLENDED", "ADDED");
        // Matches "void shape( )" but not "void shape(float x)", as the parameter list must be
        // empty.
        if (ShapeFunction().IsMatch(shader.Code)) Define("SHAPED");
        Define(use.Keywords.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        text.Append(File("frame")).Append("#line 1\n").Append(WithIncludes(shader.Code)).Append("\n#line 1\n").Append(File("main"));
        return text.ToString();

        void Define(params ReadOnlySpan<string> words)
        {
            foreach (var word in words) text.Append("#define ").Append(word).Append(" 1\n");
        }
    }

    /// <summary>
    /// An unknown name throws, and nothing is stored for it.
    /// </summary>
    public static string File(string name) => files.GetOrAdd(name, static name =>
    {
        using var stream = typeof(ShaderText).Assembly.GetManifestResourceStream($"Kiln.Shaders.{name}.glsl")
            ?? throw new ArgumentException($"There is no shader file \"{name}\".");
        return new StreamReader(stream).ReadToEnd();
    });

    /// <summary>
    /// Makes one pass only: an include inside an included file isn't replaced.
    /// </summary>
    static string WithIncludes(string code) => Include().Replace(code, static match => File(match.Groups[1].Value));

    [GeneratedRegex("""^\s*#include "(\w+)".*$""", RegexOptions.Multiline)]
    private static partial Regex Include();

    [GeneratedRegex(@"\bvoid\s+shape\s*\(\s*\)")]
    private static partial Regex ShapeFunction();
}

/// <summary>What else determines how a shader is compiled.</summary>
/// <param name="IsSmall">Whether its triangles are small compared with the fog's reach; irrelevant without fog.</param>
readonly record struct ShaderUse(string Keywords, bool HasFog, bool IsTextured, bool FillsPicture = false, bool IsSmall = false);
