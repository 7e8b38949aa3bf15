/*
 * Answers the shop list calls of IHubMethod with the offers by category, the user's purchases of
 * limited offers, and how full the bag is.
 */
namespace Vesk.Contract;

public partial class ShopItemListResponse : APIResponse
{
    [Key("category_items")] public ShopCategoryItemListValue[]? CategoryItems { get; set; }
    [Key("limitation_items")] public LimitationItemShoppingValue[]? LimitationItemShoppingList { get; set; }
    [Key("used")] public int BagUsed { get; set; }
    [Key("max")] public int BagMax { get; set; }
}
