/*
 * Draws one mesh as a single instance with its actor's transform and tint, and caches its
 * world-space box.
 */
namespace Kiln;

/// <summary>Shows a mesh at its actor's place. Renderers that share mesh and material are drawn together.</summary>
public sealed class MeshRenderer : Renderer
{
    Mesh? mesh;
    Bounds bounds;
    (Mesh?, int, int) boundsOf;

    public MeshRenderer()
    {
    }

    public MeshRenderer(Mesh mesh, params Material?[] materials)
    {
        Mesh = mesh;
        Materials = materials;
    }

    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            Changed();
        }
    }

    public override Bounds Bounds
    {
        get
        {
            // The versions are part of the key so that a changed mesh or a moved actor renews the
            // box, even though the Mesh setter never ran.
            var now = (mesh, mesh?.Version ?? 0, Transform.Version);
            if (boundsOf == now) return bounds;
            boundsOf = now;
            return bounds = mesh?.Bounds.Transformed(Transform.ToWorld) ?? Bounds.None;
        }
    }

    internal override void AddTo(DrawList list)
    {
        if (mesh != null) list.Add(this, mesh, Instance.Of(Transform.ToWorld, Tint));
    }
}
