/*
 * Measures a cone with round ends, negative inside, by finding which ball along the axis is
 * nearest to the point.
 */
using System.Numerics;
using System.Runtime.CompilerServices;

namespace Vesk.Content.People;

/// <summary>Two balls and everything a shrinking ball covers on the way from one to the other.</summary>
sealed class ConeSolid : Solid
{
    readonly Vector3 start;
    readonly Vector3 axis;
    readonly float length;
    readonly float startRadius;
    readonly float endRadius;
    readonly float slope;
    readonly float height;

    public ConeSolid(Vector3 start, Vector3 end, float startRadius, float endRadius)
    {
        (this.start, this.startRadius, this.endRadius) = (start, startRadius, endRadius);
        length = (end - start).Length();
        axis = (end - start) / length;
        slope = (startRadius - endRadius) / length;
        // Slope and height are the sine and cosine of the side's tilt: radii 5 and 2 over length 5
        // give 0.6 and 0.8. The radii must differ by less than the length.
        height = MathF.Sqrt(1 - slope * slope);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override float Distance(Vector3 p)
    {
        var q = p - start;
        var along = Vector3.Dot(q, axis);
        var away = MathF.Sqrt(MathF.Max(q.LengthSquared() - along * along, 0));
        // Goes back to the axis at right angles to the slanted side. Off either end, that end's
        // ball alone decides.
        var centre = along - away * slope / height;
        if (centre <= 0) return q.Length() - startRadius;
        if (centre >= length) return MathF.Sqrt(away * away + (along - length) * (along - length)) - endRadius;
        return away * height + along * slope - startRadius;
    }
}
