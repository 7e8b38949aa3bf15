namespace Kiln;

/// <summary>Finds what a ray hits, usually one from <see cref="Camera.ScreenToRay"/>.</summary>
public static class Picking
{
    /// <summary>The nearest hit on these layers, or null.</summary>
    public static RayHit? First(Ray ray, float reach = float.PositiveInfinity, LayerMask? layers = null)
    {
        RayHit? nearest = null;
        foreach (var collider in KilnHost.Current.Colliders)
        {
            if (layers is { } mask && !mask.Contains(collider.Actor.Layer)) continue;
            if (collider.Hit(ray, nearest?.Distance ?? reach) is { } hit) nearest = hit;
        }
        return nearest;
    }

    /// <summary>All that are hit, the nearest first.</summary>
    public static RayHit[] All(Ray ray, float reach = float.PositiveInfinity, LayerMask? layers = null) =>
    [
        .. KilnHost.Current.Colliders.Where(collider => layers is not { } mask || mask.Contains(collider.Actor.Layer))
            .Select(collider => collider.Hit(ray, reach)).OfType<RayHit>().OrderBy(hit => hit.Distance)
    ];

    /// <summary>The renderers whose bounds are hit, the nearest first, whether they have colliders or not.</summary>
    public static Renderer[] Renderers(Ray ray, float reach = float.PositiveInfinity, LayerMask? layers = null) =>
    [
        .. KilnHost.Current.Display.Renderers.Where(renderer => layers is not { } mask || mask.Contains(renderer.Actor.Layer))
            .Select(renderer => (renderer, Distance: renderer.Bounds.DistanceAlong(ray))).Where(pair => pair.Distance <= reach)
            .OrderBy(pair => pair.Distance).Select(pair => pair.renderer)
    ];
}
