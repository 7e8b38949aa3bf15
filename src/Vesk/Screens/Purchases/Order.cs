namespace Vesk;

/// <summary>What the user is about to buy.</summary>
sealed record Order(MD_ShopItemMaster Offer, int Count, COIN_TYPE Coin)
{
    public bool IsPaid => Coin == COIN_TYPE.Paid;

    /// <summary>May exceed 32 bits.</summary>
    public long Price => (long)Count * (IsPaid ? Offer.PaidCoinPrice : Offer.FreeCoinPrice);

    /// <summary>How many items this adds to the bag.</summary>
    public long ItemCount => (long)Count * ItemCountOf(Offer);

    public static long ItemCountOf(MD_ShopItemMaster offer) => offer.ItemList?.Sum(item => (long)item.Number) ?? 0;
}
