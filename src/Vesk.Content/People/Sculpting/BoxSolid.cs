/*
 * Measures a rounded box, negative inside, as the distance to a core smaller by edge, less edge.
 */
using System.Numerics;

namespace Vesk.Content.People;

sealed class BoxSolid(Vector3 centre, Vector3 halfSize, float edge, Turn turn) : Solid
{
    public override float Distance(Vector3 p)
    {
        var q = Vector3.Abs(turn.Undo(p - centre)) - halfSize + new Vector3(edge);
        return Vector3.Max(q, Vector3.Zero).Length() + MathF.Min(MathF.Max(q.X, MathF.Max(q.Y, q.Z)), 0) - edge;
    }
}
