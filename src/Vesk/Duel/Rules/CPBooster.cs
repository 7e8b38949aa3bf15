/*
 * Multiplies combat power by a configured rate for the number of boosters, and finds the count
 * beyond which the cap of 9999 makes more of them useless.
 */
namespace Vesk.Duel;

/// <summary>How boosters raise combat power for a duel.</summary>
public static class CPBooster
{
    const int MostPower = 9999;

    /// <summary>
    /// Without boosters or configuration the base is returned as it is, not even capped.
    /// </summary>
    public static int CalcCPBoostValue(int baseCP, int useCount) =>
        useCount > 0 && MasterDataManager.Instance?.GetConfigDataValue() is { } config ? Boost(config, baseCP, useCount) : baseCP;

    /// <summary>The most boosters that make a difference.</summary>
    public static int GetCPBoostCanUseMax(int baseCP)
    {
        if (MasterDataManager.Instance?.GetConfigDataValue() is not { } config) return 0;
        // Counting upwards finds the smallest number that reaches the cap.
        for (var count = 0; count <= config.CanUseMaxCpBooster; count++)
            if (Boost(config, baseCP, count) >= MostPower) return count;
        return config.CanUseMaxCpBooster;
    }

    static int Boost(MD_ConfigDataValue config, int baseCP, int count) =>
        Math.Clamp((int)(baseCP * (float)config.GetCpBoosterRate(count)), 0, MostPower);
}
