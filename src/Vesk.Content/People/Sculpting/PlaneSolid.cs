using System.Numerics;

namespace Vesk.Content.People;

/// <summary>Everything behind a plane, whose edge may run in waves round the figure.</summary>
sealed class PlaneSolid(Vector3 point, Vector3 normal, Vector3 wave = default) : Solid
{
    public override float Distance(Vector3 p)
    {
        var distance = Vector3.Dot(p - point, normal);
        return wave.X == 0 ? distance : distance + wave.X * MathF.Sin(wave.Y * MathF.Atan2(p.X, p.Z) + wave.Z);
    }
}
