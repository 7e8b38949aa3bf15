/*
 * Intersects a world-space ray with a mesh, box or ball belonging to an actor. Each Hit method
 * takes the ray into the actor's space with Localised, finds the nearest distance and an outward
 * normal of any length there, and leaves the rest to HitAt, which converts both to world space and
 * applies the reach.
 */
using System.Numerics;

namespace Kiln;

/// <summary>Intersects rays with shapes, in the space of their actor, so that shapes may be rotated and stretched.</summary>
static class RayCaster
{
    public static RayHit? HitMesh(Actor actor, Mesh mesh, Ray ray, float reach)
    {
        var local = Localised(ray, actor);
        var (nearest, normal) = (float.PositiveInfinity, default(Vector3));
        foreach (var part in mesh.Parts)
            for (var i = 0; i < part.Length; i += 3)
            {
                var (a, b, c) = (mesh.Positions[part[i]], mesh.Positions[part[i + 1]], mesh.Positions[part[i + 2]]);
                // Distances in one local space compare directly, so the reach can wait until the
                // nearest triangle is known.
                if (DistanceTo(a, b, c, local) is not { } distance || distance >= nearest) continue;
                (nearest, normal) = (distance, Vector3.Cross(b - a, c - a));
            }
        return HitAt(actor, ray, local, nearest, normal, reach);
    }

    public static RayHit? HitBox(Actor actor, Bounds box, Ray ray, float reach)
    {
        var local = Localised(ray, actor);
        if (box.DistanceAlong(local) is not { } distance) return null;
        // Scales the hit point so that faces lie at -1 and 1; the largest component then names the
        // face. The minimum keeps a flat box from dividing by zero.
        var at = (local.At(distance) - box.Center) / Vector3.Max(box.Size / 2, new(1e-6f));
        var size = Vector3.Abs(at);
        var normal = size.X >= size.Y && size.X >= size.Z ? new Vector3(MathF.Sign(at.X), 0, 0) : size.Y >= size.Z ? new(0, MathF.Sign(at.Y), 0) : new(0, 0, MathF.Sign(at.Z));
        return HitAt(actor, ray, local, distance, normal, reach);
    }

    public static RayHit? HitBall(Actor actor, float radius, Ray ray, float reach)
    {
        var local = Localised(ray, actor);
        var half = Vector3.Dot(local.Origin, local.Direction);
        var under = half * half - local.Origin.LengthSquared() + radius * radius;
        if (under < 0) return null;
        // From (0, 0, -3) along +Z at radius 1, half is -3 and under is 1, so the distance is 2. A
        // ray starting inside hits at 0.
        var distance = MathF.Max(0, -half - MathF.Sqrt(under));
        // The far crossing is behind the origin too, so the whole ball is.
        if (-half + MathF.Sqrt(under) < 0) return null;
        return HitAt(actor, ray, local, distance, local.At(distance), reach);
    }

    static Ray Localised(Ray ray, Actor actor)
    {
        var back = actor.Transform.FromWorld;
        // Unit length is what HitBall's formula relies on; it makes distances local, so at scale 2
        // a local 3 is 6 in the world.
        return new(Vector3.Transform(ray.Origin, back), Vector3.Normalize(Vector3.TransformNormal(ray.Direction, back)));
    }

    static RayHit? HitAt(Actor actor, Ray ray, Ray local, float distance, Vector3 normal, float reach)
    {
        // Infinity is HitMesh's sign that no triangle was hit.
        if (float.IsInfinity(distance)) return null;
        var point = actor.Transform.LocalToWorld(local.At(distance));
        var far = Vector3.Distance(point, ray.Origin);
        if (far > reach) return null;
        // Under uneven scales, normals need the inverse transpose.
        var outwards = Vector3.Normalize(Vector3.TransformNormal(normal, Matrix4x4.Transpose(actor.Transform.FromWorld)));
        return new(actor, point, outwards, far);
    }

    /// <summary>The distance to the front of a triangle; null if that isn't hit.</summary>
    static float? DistanceTo(Vector3 a, Vector3 b, Vector3 c, Ray ray)
    {
        var (ab, ac) = (b - a, c - a);
        var p = Vector3.Cross(ray.Direction, ac);
        var size = Vector3.Dot(ab, p);
        // Positive only when the ray runs against the normal, so back faces and edge-on triangles
        // drop out.
        if (size < 1e-12f) return null;
        var t = ray.Origin - a;
        var u = Vector3.Dot(t, p);
        // u and v stay multiplied by size, which saves dividing until a hit is certain.
        if (u < 0 || u > size) return null;
        var q = Vector3.Cross(t, ab);
        var v = Vector3.Dot(ray.Direction, q);
        if (v < 0 || u + v > size) return null;
        var distance = Vector3.Dot(ac, q) / size;
        return distance >= 0 ? distance : null;
    }
}
