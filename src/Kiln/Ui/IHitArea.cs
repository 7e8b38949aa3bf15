using System.Numerics;

namespace Kiln;

/// <summary>A component that a touch can end on.</summary>
interface IHitArea
{
    /// <param name="point">In the space of its own rectangle.</param>
    bool Covers(Vector2 point);
}
