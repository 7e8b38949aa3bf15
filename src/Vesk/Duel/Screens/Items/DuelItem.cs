namespace Vesk.Duel;

/// <summary>What one can take into a duel.</summary>
enum DuelItem
{
    EnergyBall = 1,
    RedHiEnergy = 2,
    BlueHiEnergy = 3,
    YellowHiEnergy = 4,
    CPBooster = 5
}

/// <param name="ShopItemID">The offer of the duel's shop that brings it.</param>
/// <param name="BuyNumber">How many one purchase brings.</param>
sealed record DuelItemInfo(int ItemID, int ShopItemID, int BuyNumber);
