namespace Vesk.Duel;

/// <summary>Deals the user's cards. Each costs one energy ball.</summary>
public sealed class EnergyDataGenerator(Random dice)
{
    /// <summary>Cards dealt and counted in this round.</summary>
    public int UsedCount { get; private set; }

    public int Limit { get; private set; }
    public int Remaining => Limit - UsedCount;
    public bool CanGenerate => Remaining > 0;

    /// <summary>Begins a round with this many energy balls.</summary>
    public void Setup(int max) => (Limit, UsedCount) = (max, 0);

    public POWER_TYPE GenerateRandom() => dice.DrawColor();

    public void Countup() => UsedCount++;
}
