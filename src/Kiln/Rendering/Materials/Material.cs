/*
 * Pairs a shader with its values and with optional overrides for queue and culling. Lookups try
 * the material's own values first and then the shader's defaults, so names that aren't set follow
 * the shader. Changes to fields and keywords raise ownVersion, while Values counts its own;
 * Version adds the two, so that a reader can compare one number instead of the contents. A copy
 * has its own values and keywords but shares the shader, the textures and the array of passes.
 */
using System.Numerics;

namespace Kiln;

/// <summary>A shader with its values. Renderers may share one; <see cref="Renderer.OwnMaterial"/> makes a private copy.</summary>
public sealed class Material
{
    static int count;

    /// <summary>
    /// Sorted, so that the same keywords give the same text in any order: enabling B and then A
    /// gives "A B".
    /// </summary>
    readonly SortedSet<string> keywords = new(StringComparer.Ordinal);
    Shader shader;
    int? queue;
    Cull? cull;
    Shader[] passes = [];
    int ownVersion;

    public Material(Shader shader, string? name = null)
    {
        this.shader = shader;
        Name = name ?? shader.Name;
    }

    public string Name { get; set; }

    public Shader Shader
    {
        get => shader;
        set => Change(ref shader, value);
    }

    public MaterialValues Values { get; } = new();

    /// <summary>Shaders that draw the same surface again with the same values: an outline, a shadow.</summary>
    public Shader[] MorePasses
    {
        get => passes;
        // Only assigning an array counts as a change; replacing an element in place leaves Version
        // as it was.
        set => Change(ref passes, value);
    }

    public int Queue
    {
        // Until a queue is set, this follows the shader, even when the shader is exchanged.
        get => queue ?? shader.Queue;
        set => Change(ref queue, value);
    }

    public Cull Cull
    {
        get => cull ?? shader.Cull;
        set => Change(ref cull, value);
    }

    public Color Color
    {
        get => GetColor("_Color");
        set => Set("_Color", value);
    }

    public Texture? Texture
    {
        get => GetTexture("_MainTex");
        set => Set("_MainTex", value);
    }

    public void Set(string name, float value) => Values.Set(name, value);

    public void Set(string name, Color value) => Values.Set(name, value);

    public void Set(string name, Vector2 value) => Values.Set(name, value);

    public void Set(string name, Vector3 value) => Values.Set(name, value);

    public void Set(string name, Vector4 value) => Values.Set(name, value);

    public void Set(string name, Matrix4x4 value) => Values.Set(name, value);

    public void Set(string name, Texture? value) => Values.Set(name, value);

    public Color GetColor(string name) => GetVector(name) is var v ? new(v.X, v.Y, v.Z, v.W) : default;

    /// <summary>
    /// A name that the material has set to a texture counts as present, so the result is then zero
    /// and not the shader's default.
    /// </summary>
    public Vector4 GetVector(string name) => (Values.Has(name) ? Values : shader.Defaults).GetVector(name);

    public Texture? GetTexture(string name) => Values.GetTexture(name) ?? shader.Defaults.GetTexture(name);

    /// <summary>Turns on a part of the shader between <c>#ifdef</c> and <c>#endif</c>.</summary>
    public void Enable(string keyword)
    {
        if (keywords.Add(keyword)) KeywordsChanged();
    }

    public Material Copy()
    {
        var copy = new Material(shader, Name) { queue = queue, cull = cull, passes = passes };
        copy.Values.TakeFrom(Values);
        copy.keywords.UnionWith(keywords);
        // Keywords is derived from the set, so it must be rebuilt after the set is filled
        // directly.
        copy.KeywordsChanged();
        return copy;
    }

    public override string ToString() => Name;

    internal int Id { get; } = Interlocked.Increment(ref count);

    /// <summary>
    /// A default texture of the shader doesn't count.
    /// </summary>
    internal bool IsTextured => Values.Has("_MainTex");

    internal string Keywords { get; private set; } = "";

    /// <summary>Changes whenever it would look different.</summary>
    internal long Version => ownVersion + Values.VersionWithTextures;

    /// <summary>The pass's queue, shifted along if the material sets a queue of its own.</summary>
    internal int QueueOf(Shader pass) => queue is { } own ? own + pass.Queue - shader.Queue : pass.Queue;

    /// <summary>
    /// The material's culling applies to its main shader only; other passes keep theirs. Blending
    /// and depth come from the pass in either case.
    /// </summary>
    internal DrawState StateOf(Shader pass) => new(pass.Blend, pass == shader ? Cull : pass.Cull, pass.TestsDepth, pass.WritesDepth, pass.DrawsOnce);

    void KeywordsChanged()
    {
        Keywords = string.Join(' ', keywords);
        ownVersion++;
    }

    /// <summary>
    /// Raises the version even if the value is the same as before, unlike setting an equal value in
    /// Values.
    /// </summary>
    void Change<T>(ref T field, T value)
    {
        field = value;
        ownVersion++;
    }
}
