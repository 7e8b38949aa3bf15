/*
 * Holds one row of the ShopItem table: an offer with its texts, limits, prices and contents.
 * LimitationItemShoppingValue is the user's side of the limits: it counts, for the same
 * ShopItemId, the purchases of the day and of the account.
 */
namespace Vesk.Contract;

/// <summary>An offer in the shop. A price below 1 means that it can't be bought with this kind of coin.</summary>
public partial class MD_ShopItemMaster : IMasterDataInterface
{
    [Key("shop_item_id")] public int ShopItemId { get; set; }
    [Key("shop_category_id")] public int ShopCategoryId { get; set; }
    [Key("order")] public short CategoryOrderNo { get; set; }
    [Key("account_limit")] public short AccountLimit { get; set; }
    [Key("daily_limit")] public short DailyLimit { get; set; }
    [Key("names")] public LanguageStringValue? Names { get; set; }
    [Key("descriptions")] public LanguageStringValue? Descriptions { get; set; }
    [Key("resource")] public ItemResourceValue? Resource { get; set; }
    [Key("billing_flag")] public BILLING_TYPE_FLAG BillingTypeFlag { get; set; }
    /// <summary>
    /// With 100 here and 0 in PaidCoinPrice, the offer can't be bought with paid coins.
    /// </summary>
    [Key("free_coin")] public int FreeCoinPrice { get; set; }
    [Key("paid_coin")] public int PaidCoinPrice { get; set; }
    [Key("item_type")] public ITEM_TYPE ShopItemType { get; set; }
    [Key("item_val")] public ItemEffectValue? ShopItemValue { get; set; }
    [Key("children")] public int[]? ChildShopItems { get; set; }
    /// <summary>
    /// Pairs items with numbers, so one offer can hold several different items.
    /// </summary>
    [Key("items")] public ItemNumberValue[]? ItemList { get; set; }
}
