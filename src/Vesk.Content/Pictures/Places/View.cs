using System.Numerics;
using SkiaSharp;

namespace Vesk.Content;

/// <summary>A camera over a place, for pictures that are drawn once. X runs east, y up, z north; metres.</summary>
sealed class View
{
    readonly Vector3 eye, right, up, forward;
    readonly float focal;
    readonly SKPoint middle;

    View(View view, Vector3 place, float scale)
    {
        (right, up, forward, focal, middle) = (view.right, view.up, view.forward, view.focal, view.middle);
        eye = (view.eye - place) / scale;
    }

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

    /// <summary>The same view from inside a thing that stands at a place, so many times as large as it was modelled.</summary>
    public View Of(Vector3 place, float scale) => new(this, place, scale);

    /// <summary>From points (x, z) on the ground to the picture, so that flat things can be drawn flat.</summary>
    public SKMatrix Ground
    {
        get
        {
            // Each row is linear in x and z; the picture divides by the last one.
            Vector3 Row(Vector3 axis) => new(axis.X, axis.Z, -Vector3.Dot(axis, eye));
            var (depth, across, upwards) = (Row(forward), Row(right), Row(up));
            var x = across * focal + depth * middle.X;
            var y = -upwards * focal + depth * middle.Y;
            return new(x.X, x.Y, x.Z, y.X, y.Y, y.Z, depth.X, depth.Y, depth.Z);
        }
    }

    public float DepthOf(Vector3 point) => Vector3.Dot(point - eye, forward);

    /// <summary>How many units of the picture a metre takes there.</summary>
    public float ScaleAt(Vector3 point) => focal / MathF.Max(0.1f, DepthOf(point));

    public SKPoint Project(Vector3 point)
    {
        var way = point - eye;
        var scale = focal / MathF.Max(0.1f, Vector3.Dot(way, forward));
        return new(middle.X + Vector3.Dot(way, right) * scale, middle.Y - Vector3.Dot(way, up) * scale);
    }

    public bool Faces(Vector3 point, Vector3 normal) => Vector3.Dot(normal, eye - point) > 0;
}
