using System.Numerics;

namespace Kiln;

/// <summary>A component that can be touched.</summary>
interface IHitArea
{
    /// <param name="point">In the space of its own rectangle.</param>
    bool Covers(Vector2 point);
}
