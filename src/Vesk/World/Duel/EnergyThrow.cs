namespace Vesk;

/// <summary>A card as it was thrown; the default value if nothing was thrown in time.</summary>
/// <param name="Level">1 to 5.</param>
/// <param name="Time">Seconds that were left.</param>
/// <param name="Timing">Where it met the circle, from 0 to 1.</param>
public readonly record struct EnergyThrow(POWER_TYPE Type, int Level, float Time, float Timing);
