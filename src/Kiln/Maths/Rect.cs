/*
 * Stores only a lower left corner and a size; edges and centre are worked out on each read.
 */
using System.Numerics;

namespace Kiln;

/// <summary>A rectangle with y up: <see cref="Min"/> is its lower left corner.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Size)
{
    public Rect(float x, float y, float width, float height) : this(new(x, y), new(width, height))
    {
    }

    public Vector2 Max => Min + Size;
    public Vector2 Center => Min + Size / 2;
    public float X => Min.X;
    public float Y => Min.Y;
    public float Width => Size.X;
    public float Height => Size.Y;
    public float Left => Min.X;
    public float Right => Min.X + Size.X;
    public float Bottom => Min.Y;
    public float Top => Min.Y + Size.Y;

    /// <summary>
    /// Points on the edges count as inside.
    /// </summary>
    public bool Contains(Vector2 point) => point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;

    /// <summary>
    /// The size grows by twice the amount because both sides move: 0 to 10 grown by 2 becomes -2 to
    /// 12.
    /// </summary>
    public Rect Grown(float by) => new(Min - new Vector2(by), Size + new Vector2(by * 2));
}
