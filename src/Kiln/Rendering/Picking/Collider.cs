using System.Numerics;

namespace Kiln;

/// <summary>What rays hit (<see cref="Picking"/>): a box, a ball or a mesh, visible or not. By default the shape of the renderer beside it.</summary>
public sealed class Collider : Component
{
    public Mesh? Mesh { get; set; }
    public Bounds? Box { get; set; }

    /// <summary>Radius of a ball round the actor's place.</summary>
    public float? Ball { get; set; }

    /// <summary>The box around it, in world space.</summary>
    public Bounds Bounds =>
        Mesh is { } mesh ? mesh.Bounds.Transformed(Transform.ToWorld)
        : Box is { } box ? box.Transformed(Transform.ToWorld)
        : Ball is { } radius ? new Bounds(new(-radius), new(radius)).Transformed(Transform.ToWorld)
        : Get<Renderer>()?.Bounds ?? Bounds.None;

    internal RayHit? Hit(Ray ray, float reach)
    {
        if (Bounds.DistanceAlong(ray) is not { } near || near > reach) return null;
        if ((Mesh ?? (Box == null && Ball == null ? Get<MeshRenderer>()?.Mesh : null)) is { } mesh) return RayCaster.HitMesh(Actor, mesh, ray, reach);
        if (Ball is { } radius) return RayCaster.HitBall(Actor, radius, ray, reach);
        if (Box is { } box) return RayCaster.HitBox(Actor, box, ray, reach);
        return new(Actor, ray.At(near), -ray.Direction, near);
    }

    protected override void OnEnable() => KilnHost.Current.Colliders.Add(this);

    protected override void OnDisable() => KilnHost.Current.Colliders.Remove(this);
}

/// <summary>Where a ray meets something.</summary>
/// <param name="Normal">Away from the surface, of length 1.</param>
/// <param name="Distance">From the ray's origin.</param>
public readonly record struct RayHit(Actor Actor, Vector3 Point, Vector3 Normal, float Distance);
