namespace Kiln;

/// <summary>Shows a surface to the cameras that see its actor's layer.</summary>
public abstract partial class Renderer : Component
{
    static int count;

    Material?[] materials = [];
    Material?[]? ownMaterials;
    Color tint = Color.White;
    int version;

    /// <summary>One for each part of the mesh, shared with whoever else has them. A part without one isn't drawn.</summary>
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

    /// <summary>Its surface is multiplied by this, without a material of its own. Shaders may read it as four numbers.</summary>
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

    /// <summary>A box around it in the world.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>The material of a part as a private copy, made at the first call, so that nothing else changes with it.</summary>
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

    /// <summary>Another number when it would look different, its materials aside.</summary>
    internal virtual long Version => version + (long)Transform.Version;

    /// <summary>Adds what a camera shall draw.</summary>
    internal abstract void AddTo(DrawList list);

    private protected void Changed() => version++;

    protected override void OnEnable() => KilnHost.Current.Display.Renderers.Add(this);

    protected override void OnDisable() => KilnHost.Current.Display.Renderers.Remove(this);
}
