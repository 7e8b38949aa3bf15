namespace Vesk.Duel;

/// <summary>Items that can be taken into a duel.</summary>
enum DuelItem
{
    EnergyBall = 1,
    RedHiEnergy = 2,
    BlueHiEnergy = 3,
    YellowHiEnergy = 4,
    CPBooster = 5
}

/// <param name="ShopItemID">The offer in the duel's shop that contains it.</param>
/// <param name="BuyNumber">How many one purchase brings.</param>
sealed record DuelItemInfo(int ItemID, int ShopItemID, int BuyNumber);
