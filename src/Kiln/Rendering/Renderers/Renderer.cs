namespace Kiln;

/// <summary>Shows a surface to the cameras that see its actor's layer.</summary>
public abstract partial class Renderer : Component
{
    static int count;

    Material?[] materials = [];
    Material?[]? ownMaterials;
    Color tint = Color.White;
    int version;

    /// <summary>One per part of the mesh, possibly shared with other renderers. Parts without one aren't drawn.</summary>
    public Material?[] Materials
    {
        get => materials;
        set
        {
            materials = value;
            ownMaterials = null;
            Changed();
        }
    }

    public Material? Material
    {
        get => materials.Length > 0 ? materials[0] : null;
        set => Materials = [value];
    }

    /// <summary>Multiplies the colour of the surface without needing a separate material. Shaders may read it as four plain numbers.</summary>
    public Color Tint
    {
        get => tint;
        set
        {
            if (tint == value) return;
            tint = value;
            Changed();
        }
    }

    /// <summary>The box around it, in world space.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>A private copy of a part's material, made on the first call, so that changing it affects nothing else.</summary>
    public Material OwnMaterial(int part = 0)
    {
        if (ownMaterials == null)
        {
            ownMaterials = new Material?[materials.Length];
            materials = [.. materials];
        }
        return ownMaterials[part] ??= materials[part] = materials[part]?.Copy() ?? throw new InvalidOperationException($"{this} has no material {part}.");
    }

    internal int Id { get; } = Interlocked.Increment(ref count);

    /// <summary>Changes whenever it would look different, apart from its materials.</summary>
    internal virtual long Version => version + (long)Transform.Version;

    /// <summary>Adds what a camera should draw.</summary>
    internal abstract void AddTo(DrawList list);

    private protected void Changed() => version++;

    protected override void OnEnable() => KilnHost.Current.Display.Renderers.Add(this);

    protected override void OnDisable() => KilnHost.Current.Display.Renderers.Remove(this);
}
