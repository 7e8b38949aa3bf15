namespace Vesk.Economy;

/// <summary>A part of the shop, with the server's categories that it shows one after another.</summary>
sealed record ShopSection(string TextID, string Icon, params int[] Categories)
{
    public static ShopSection SetItem { get; } = new("Word_SetItem", Icons.Present, 5);

    /// <summary>In their order on the screen.</summary>
    public static IReadOnlyList<ShopSection> All { get; } = [SetItem, new("Word_Item", Icons.Bag, 1, 2), new("Word_Upgrade", Icons.Boost, 3)];

    /// <summary>Those with the highest order number come first.</summary>
    public IEnumerable<MD_ShopItemMaster> OffersOf(ShopItemListResponse shop, Func<int, MD_ShopItemMaster?> find) => Categories.SelectMany(category =>
        (shop.CategoryItems ?? []).Where(part => part.ShopCategoryId == category)
            .SelectMany(part => part.ItemList ?? []).Select(find).OfType<MD_ShopItemMaster>()
            .OrderByDescending(offer => offer.CategoryOrderNo));
}
