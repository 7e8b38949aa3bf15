namespace Kiln;

/// <summary>The engine's built-in surfaces. Others can be written in the same way (<see cref="Shader"/>).</summary>
public static class Shaders
{
    /// <summary>Colour and texture, unlit.</summary>
    public static Shader Unlit { get; } = new("Unlit", ShaderText.File("unlit")) { Defaults = Plain };

    /// <summary>The same, blended with what is behind it.</summary>
    public static Shader Transparent { get; } = new("Transparent", ShaderText.File("unlit")) { Blend = Blend.Alpha, Cull = Cull.Nothing, Defaults = Plain };

    /// <summary>The same, adding its light to what is behind it.</summary>
    public static Shader Glowing { get; } = new("Glowing", ShaderText.File("unlit")) { Blend = Blend.Add, Cull = Cull.Nothing, Defaults = Plain };

    /// <summary>Softly darker on the side that faces away from the light.</summary>
    public static Shader Lit { get; } = new("Lit", ShaderText.File("lit")) { Defaults = Plain };

    /// <summary>
    /// Drawn in flat tones. Keywords: FOLDS (the texture's alpha holds folds, not holes), FACE (stays bright), HAIR (a ring of light
    /// around <c>_HeadCenter</c>), FIGURE (skin where extra.y is 1, in the tones <c>_SkinShadow</c> and <c>_SkinDeep</c>), RIM (a
    /// light from behind in the colour <c>_Rim</c>).
    /// </summary>
    public static Shader Toon { get; } = new("Toon", ShaderText.File("toonsurface"))
    {
        Defaults = Plain.Set("_Shadow", Color.Hex("8A86B8")).Set("_Deep", Color.Hex("6F6AA4")).Set("_AddColor", new Color(0, 0, 0, 0))
            .Set("_HeadCenter", new System.Numerics.Vector3(0, 1.64f, -0.012f))
    };

    /// <summary>A further pass (<see cref="Material.MorePasses"/>): a dark line round the model.</summary>
    public static Shader Outline { get; } = new("Outline", ShaderText.File("outline"))
    {
        Cull = Cull.Front,
        Defaults = Plain.Set("_OutlineColor", Color.Hex("10211F")).Set("_OutlineWidth", 0.0042f)
    };

    /// <summary>A further pass: the model pressed flat on the ground, away from the light.</summary>
    public static Shader GroundShadow { get; } = new("Ground shadow", ShaderText.File("groundshadow"))
    {
        Blend = Blend.Alpha,
        Cull = Cull.Nothing,
        Queue = 2490,
        DrawsOnce = true,
        Defaults = new MaterialValues().Set("_ShadowColor", Color.Hex("10211F").WithAlpha(0.22f)).Set("_Ground", 0)
    };

    /// <summary>A town's ground, painted from a texture of distances. Keyword: WATER.</summary>
    public static Shader Ground { get; } = new("Ground", ShaderText.File("ground")) { Queue = 2400, Defaults = new MaterialValues().Set("_ShadowReach", 1) };

    /// <summary>A gradient of three colours from the horizon up, for <see cref="Camera.Sky"/>.</summary>
    public static Shader Sky { get; } = new("Sky", ShaderText.File("sky"))
    {
        Queue = 2500,
        Cull = Cull.Nothing,
        WritesDepth = false,
        HasFog = false,
        Defaults = new MaterialValues().Set("_Horizon", Color.Hex("D8F4F6")).Set("_Middle", Color.Hex("9FD8F2")).Set("_Top", Color.Hex("4DB4EC"))
    };

    /// <summary>Replaces shaders that don't compile.</summary>
    internal static Shader Broken { get; } = new("Broken", "vec4 paint() { return vec4(1.0, 0.0, 0.8, 1.0); }");

    static MaterialValues Plain => new MaterialValues().Set("_Color", Color.White).Set("_MainTex", Texture.White);
}
