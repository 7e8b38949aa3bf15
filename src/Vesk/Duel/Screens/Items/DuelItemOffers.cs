namespace Vesk.Duel;

/// <summary>Finds the duel's items among the offers of its shop. The first offer of a kind counts.</summary>
static class DuelItemOffers
{
    /// <summary>The usual offers of the duel's shop, for use without the server.</summary>
    public static ShopItemListResponse Offline => new() { CategoryItems = [new() { ShopCategoryId = 1, ItemList = [3010004, 3010003, 3010002, 13000000] }] };

    public static Dictionary<DuelItem, DuelItemInfo> Of(ShopItemListResponse? shop)
    {
        var offers = new Dictionary<DuelItem, DuelItemInfo>();
        var tables = MasterDataManager.Instance;
        foreach (var id in (shop?.CategoryItems ?? []).SelectMany(category => category.ItemList ?? []))
            foreach (var item in tables?.GetShopItemMaster(id)?.ItemList ?? [])
                if (tables!.GetItemMaster(item.ItemId) is { } master && KindOf(master, item.Number) is { } kind) offers.TryAdd(kind, new(item.ItemId, id, item.Number));
        return offers;
    }

    /// <summary>Energy balls come in bundles, high energies one by one.</summary>
    static DuelItem? KindOf(MD_ItemMaster item, int number) => (item.ItemType, number) switch
    {
        (ITEM_TYPE.NormalBall, > 1) => DuelItem.EnergyBall,
        (ITEM_TYPE.HighEngy, 1) => item.ItemValue?.PowerType switch
        {
            POWER_TYPE.Red => DuelItem.RedHiEnergy,
            POWER_TYPE.Blue => DuelItem.BlueHiEnergy,
            POWER_TYPE.Yellow => DuelItem.YellowHiEnergy,
            _ => null
        },
        (ITEM_TYPE.CpBooster, _) => DuelItem.CPBooster,
        _ => null
    };
}
