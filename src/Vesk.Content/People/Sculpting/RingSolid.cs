using System.Numerics;

namespace Vesk.Content.People;

/// <summary>An oval ring round the y axis, stretched upwards by <paramref name="tall"/>: collars, hair bands.</summary>
sealed class RingSolid(Vector3 centre, float halfWidth, float halfDepth, float radius, float tall, Turn turn) : Solid
{
    public override float Distance(Vector3 p)
    {
        var q = turn.Undo(p - centre);
        var l = MathF.Max(MathF.Sqrt(q.X * q.X / (halfWidth * halfWidth) + q.Z * q.Z / (halfDepth * halfDepth)), 1e-6f);
        var off = new Vector3(q.X - q.X / l, q.Y / tall, q.Z - q.Z / l);
        return (off.Length() - radius) * MathF.Min(1, tall);
    }
}
