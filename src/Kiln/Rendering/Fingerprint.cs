namespace Kiln;

/// <summary>A hash of many numbers, to see whether any of them has changed.</summary>
readonly record struct Fingerprint(ulong Value)
{
    public static readonly Fingerprint Start = new(14695981039346656037);

    public Fingerprint With(long number) => new((System.Numerics.BitOperations.RotateLeft(Value, 27) ^ (ulong)number) * 0x9E3779B97F4A7C15);
}
