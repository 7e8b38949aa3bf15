namespace Vesk.Town.Plan;

/// <summary>Random numbers that are always the same for one cell of the town and one purpose.</summary>
struct Dice(ulong cell, int purpose)
{
    ulong state = Scramble(cell + (ulong)purpose * 0xD6E8FEB86659FD93);

    /// <summary>From 0 up to 1.</summary>
    public double Roll() => (Next() >> 11) * (1.0 / (1UL << 53));

    public float Between(double low, double high) => (float)(low + (high - low) * Roll());

    public bool Chance(double share) => Roll() < share;

    public ulong Next() => Scramble(state += 0x9E3779B97F4A7C15);

    public static ulong Scramble(ulong value)
    {
        value = (value ^ value >> 30) * 0xBF58476D1CE4E5B9;
        value = (value ^ value >> 27) * 0x94D049BB133111EB;
        return value ^ value >> 31;
    }
}
