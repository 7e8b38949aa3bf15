using System.Numerics;
using System.Runtime.InteropServices;

namespace Kiln;

/// <summary>Shows one mesh in very many places at once, without an actor for each: trees, lamps, people on the stands.</summary>
public sealed class MeshSwarm : Renderer
{
    readonly List<Instance> places = [];
    readonly List<Instance> placed = [];
    Mesh? mesh;
    Bounds bounds = Bounds.None;
    (int, int) placedOf = (-1, -1);
    int changes;

    public Mesh? Mesh
    {
        get => mesh;
        set
        {
            mesh = value;
            Touch();
        }
    }

    public int Count => places.Count;

    /// <summary>Adds one at a place below this actor, with four numbers of its own: a colour unless the shader reads them otherwise.</summary>
    public void Add(Matrix4x4 place, Vector4 value)
    {
        places.Add(Instance.Of(place, value));
        Touch();
    }

    public void Add(Vector3 position, float scale = 1) => Add(Matrix4x4.CreateScale(scale) * Matrix4x4.CreateTranslation(position), Vector4.One);

    public void Clear()
    {
        places.Clear();
        Touch();
    }

    public override Bounds Bounds
    {
        get
        {
            Place();
            return bounds;
        }
    }

    internal override void AddTo(DrawList list)
    {
        if (mesh == null) return;
        Place();
        list.Add(this, mesh, CollectionsMarshal.AsSpan(placed));
    }

    void Touch()
    {
        changes++;
        Changed();
    }

    void Place()
    {
        if (placedOf == (changes, Transform.Version)) return;
        placedOf = (changes, Transform.Version);
        placed.Clear();
        bounds = Bounds.None;
        var toWorld = Transform.ToWorld;
        foreach (var place in places)
        {
            var matrix = place.Place * toWorld;
            placed.Add(Instance.Of(matrix, place.Value));
            if (mesh != null) bounds = bounds.With(mesh.Bounds.Transformed(matrix));
        }
    }
}
