namespace Kiln;

/// <summary>The surfaces that the engine knows by itself.</summary>
public static class Shaders
{
    /// <summary>The plain colour and texture.</summary>
    public static Shader Unlit { get; } = new("Unlit", ShaderText.File("unlit")) { Defaults = Plain };

    /// <summary>Darker on the side that is turned from the light.</summary>
    public static Shader Lit { get; } = new("Lit", ShaderText.File("lit")) { Defaults = Plain };

    /// <summary>Takes the place of shaders that can't be translated.</summary>
    internal static Shader Broken { get; } = new("Broken", "vec4 paint() { return vec4(1.0, 0.0, 0.8, 1.0); }");

    static MaterialValues Plain => new MaterialValues().Set("_Color", Color.White).Set("_MainTex", Texture.White);
}
