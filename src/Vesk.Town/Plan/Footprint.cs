using System.Numerics;

namespace Vesk.Town.Plan;

/// <summary>Shapes of houses, anticlockwise from the corner at the street.</summary>
static class Footprint
{
    public static Vector2[] Box(float width, float depth) => [new(0, 0), new(width, 0), new(width, depth), new(0, depth)];

    /// <summary>A house round a yard that opens to the back.</summary>
    public static Vector2[] U(float width, float depth, float wing, float front) =>
        [new(0, 0), new(width, 0), new(width, depth), new(width - wing, depth), new(width - wing, front), new(wing, front), new(wing, depth), new(0, depth)];

    public static Vector2[] CutCorners(float width, float depth)
    {
        var cut = Math.Min(width, depth) * 0.27f;
        return
        [
            new(cut, 0), new(width - cut, 0), new(width, cut), new(width, depth - cut),
            new(width - cut, depth), new(cut, depth), new(0, depth - cut), new(0, cut),
        ];
    }

    /// <summary>A house in the centre: half of them are plain, the others have wings, yards or cut corners.</summary>
    public static Vector2[] Any(float width, float depth, ref Dice dice)
    {
        var kind = dice.Roll();
        var wing = width * dice.Between(0.25, 0.35);
        var front = depth * dice.Between(0.4, 0.55);
        return kind switch
        {
            < 0.5 => Box(width, depth),
            < 0.65 => [new(0, 0), new(width, 0), new(width, front), new(width - wing * 1.5f, front), new(width - wing * 1.5f, depth), new(0, depth)],
            < 0.75 => [new(0, 0), new(width, 0), new(width, depth), new(wing * 1.5f, depth), new(wing * 1.5f, front), new(0, front)],
            < 0.9 => U(width, depth, wing, front),
            _ => CutCorners(width, depth),
        };
    }
}
