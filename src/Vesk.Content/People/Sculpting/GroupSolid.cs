using System.Numerics;

namespace Vesk.Content.People;

/// <summary>Several solids in a frame of their own.</summary>
/// <param name="bound">A ball around all of them: centre and radius. From far away, only this ball is measured.</param>
sealed class GroupSolid(Blend blend, Vector3 place, Turn turn, float scale, Vector4? bound) : Solid
{
    /// <summary>How far solids may exceed the bound.</summary>
    const float Looseness = 0.04f;

    public override float Distance(Vector3 p)
    {
        var q = turn.Undo(p - place) / scale;
        if (bound is { } b)
        {
            var away = Vector3.Distance(q, new(b.X, b.Y, b.Z)) - b.W - Looseness;
            if (away > 0.01f) return away * scale;
        }
        return blend.Distance(q) * scale;
    }
}
