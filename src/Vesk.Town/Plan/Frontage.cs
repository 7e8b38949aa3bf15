using System.Numerics;

namespace Vesk.Town.Plan;

/// <summary>One straight side of a block's lots. Points are metres along the street and away from it.</summary>
readonly struct Frontage
{
    readonly Vector2 start, along, inwards;
    readonly float leftLean, rightLean;

    /// <param name="lots">The block's four corners, anticlockwise.</param>
    public Frontage(ReadOnlySpan<Vector2> lots, int side)
    {
        start = lots[side % 4];
        var end = lots[(side + 1) % 4];
        Length = Vector2.Distance(start, end);
        along = (end - start) / Length;
        inwards = new(-along.Y, along.X);
        Vector2 left = lots[(side + 3) % 4] - start, right = lots[(side + 2) % 4] - end;
        Depth = Math.Min(Vector2.Dot(left, inwards), Vector2.Dot(right, inwards));
        leftLean = Vector2.Dot(left, along) / Vector2.Dot(left, inwards);
        rightLean = Vector2.Dot(right, along) / Vector2.Dot(right, inwards);
    }

    public float Length { get; }

    /// <summary>The least distance to the opposite side.</summary>
    public float Depth { get; }

    /// <summary>Where along the street a house of this depth fits between the neighbouring sides.</summary>
    public (float From, float To) Reach(float depth) => (Math.Max(0, leftLean * depth), Math.Min(Length, Length + rightLean * depth));

    public Vector2 At(Vector2 point) => start + along * point.X + inwards * point.Y;
}
