namespace Kiln;

/// <summary>A random number from a range, <c>Life = (0.5f, 1)</c>, or a fixed one, <c>Life = 1</c>.</summary>
public readonly record struct FloatRange(float From, float To)
{
    public static implicit operator FloatRange(float value) => new(value, value);

    public static implicit operator FloatRange((float From, float To) values) => new(values.From, values.To);

    internal float Pick(Random random) => From + (To - From) * random.NextSingle();
}
