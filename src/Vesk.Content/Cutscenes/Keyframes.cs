using Vesk.Content.People;

namespace Vesk.Content.Cutscenes;

/// <summary>Numbers over time. They never overshoot between two rows, and they come to rest at both ends.</summary>
public sealed class Keyframes
{
    readonly Curve curve;
    readonly int width;

    /// <param name="rows">Times, each followed by its numbers; what a short row lacks is 0.</param>
    public Keyframes(IReadOnlyList<float[]> rows)
    {
        for (var i = 1; i < rows.Count; i++)
            if (rows[i][0] <= rows[i - 1][0]) throw new InvalidDataException($"After {rows[i - 1][0]} comes {rows[i][0]}: times have to rise.");
        width = rows.Max(row => row.Length) - 1;
        curve = new(rows.Select(row => (row[0], Numbers(row))), loop: 0, startsMoving: false, Curve.FeetOn.Nothing);
    }

    public float[] At(double time)
    {
        var numbers = new float[width];
        curve.Read((float)time, numbers);
        return numbers;
    }

    float[] Numbers(float[] row)
    {
        var numbers = new float[width];
        row.AsSpan(1).CopyTo(numbers);
        return numbers;
    }
}
