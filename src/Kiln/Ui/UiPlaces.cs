using System.Numerics;

namespace Kiln;

/// <summary>Converts between the screen, in pixels with y up, and rectangles on canvases.</summary>
public static class UiPlaces
{
    /// <summary>Where a point in the rectangle's own space appears.</summary>
    public static Vector2 ToScreen(this RectTransform rect, Vector2 point)
    {
        var world = rect.LocalToWorld(new(point, 0));
        if (rect.Actor.Canvas?.Root is not { } canvas) return new(world.X, world.Y);
        if (canvas is { StandsInWorld: true, Camera: { } camera })
        {
            var seen = camera.WorldToScreen(world);
            return new(seen.X, seen.Y);
        }
        return Vector2.Transform(new(world.X, world.Y), canvas.WorldToScreen);
    }

    /// <summary>The point in the rectangle's own space, where the pivot is 0, 0, under a place on the screen.</summary>
    public static Vector2 FromScreen(this RectTransform rect, Vector2 place)
    {
        var root = rect.Actor.Canvas?.Root;
        if (root is { StandsInWorld: true, Camera: { } camera }) return OnBoard(rect, camera.ScreenToRay(place));
        if (root != null)
        {
            Matrix3x2.Invert(root.WorldToScreen, out var toWorld);
            place = Vector2.Transform(place, toWorld);
        }
        return rect.FromFlatWorld(place);
    }

    /// <summary>The rectangle's middle on the screen.</summary>
    public static Vector2 ScreenCenter(this RectTransform rect) => rect.ToScreen(rect.Bounds.Center);

    /// <summary>From the plane of the screen's canvases into a rectangle on them.</summary>
    internal static Vector2 FromFlatWorld(this RectTransform rect, Vector2 point)
    {
        var m = rect.ToWorld;
        var (x, y) = (point.X - m.M41, point.Y - m.M42);
        var area = m.M11 * m.M22 - m.M12 * m.M21;
        if (MathF.Abs(area) < 1e-12f) return new(float.NaN);
        return new((x * m.M22 - y * m.M21) / area, (y * m.M11 - x * m.M12) / area);
    }

    /// <summary>Where a ray meets the rectangle's plane.</summary>
    internal static Vector2 OnBoard(this RectTransform rect, Ray ray)
    {
        var fromWorld = rect.FromWorld;
        var origin = Vector3.Transform(ray.Origin, fromWorld);
        var direction = Vector3.TransformNormal(ray.Direction, fromWorld);
        if (MathF.Abs(direction.Z) < 1e-9f || origin.Z / direction.Z > 0) return new(float.NaN);
        var point = origin - direction * (origin.Z / direction.Z);
        return new(point.X, point.Y);
    }
}
