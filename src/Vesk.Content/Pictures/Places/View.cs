using System.Numerics;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>A camera over a place, for pictures that are drawn once. X runs east, y up, z north; metres.</summary>
sealed class View
{
    readonly Vector3 eye, right, up, forward;
    readonly float focal;
    readonly SKPoint middle;

    /// <param name="pitch">Degrees it looks down.</param>
    /// <param name="yaw">Degrees it is turned clockwise from north.</param>
    /// <param name="angle">How much it sees from top to bottom, in degrees.</param>
    /// <param name="middle">Where the target shows.</param>
    public View(Vector3 target, float distance, float pitch, float yaw, float angle, float height, SKPoint middle)
    {
        var (sinP, cosP) = MathF.SinCos(pitch * MathF.PI / 180);
        var (sinY, cosY) = MathF.SinCos(yaw * MathF.PI / 180);
        forward = new(sinY * cosP, -sinP, cosY * cosP);
        right = new(cosY, 0, -sinY);
        up = Vector3.Cross(forward, right);
        eye = target - forward * distance;
        focal = height / 2 / MathF.Tan(angle * MathF.PI / 360);
        this.middle = middle;
    }

    public float DepthOf(Vector3 point) => Vector3.Dot(point - eye, forward);

    public SKPoint Project(Vector3 point)
    {
        var way = point - eye;
        var scale = focal / MathF.Max(0.1f, Vector3.Dot(way, forward));
        return new(middle.X + Vector3.Dot(way, right) * scale, middle.Y - Vector3.Dot(way, up) * scale);
    }

    public bool Faces(Vector3 point, Vector3 normal) => Vector3.Dot(normal, eye - point) > 0;
}
