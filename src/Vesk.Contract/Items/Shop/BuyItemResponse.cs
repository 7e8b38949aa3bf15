/*
 * Adds one flag to the common answer; in BuyShopItemResponse the same key "used" holds an integer
 * instead.
 */
namespace Vesk.Contract;

public partial class BuyItemResponse : APIResponse
{
    [Key("used")] public bool Used { get; set; }
}
