/*
 * Answers the four shop purchase calls of IHubMethod with a status, what was bought, and how full
 * the bag is out of its maximum.
 */
namespace Vesk.Contract;

public partial class BuyShopItemResponse : APIResponse
{
    [Key("status")] public BUY_ITEM_STATUS Status { get; set; }
    [Key("items")] public BonusItemValue[]? BuyItems { get; set; }
    [Key("used")] public int BagUsed { get; set; }
    [Key("max")] public int BagMax { get; set; }
}
