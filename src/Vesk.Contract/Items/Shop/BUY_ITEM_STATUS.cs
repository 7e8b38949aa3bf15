/*
 * Status of a purchase in BuyShopItemResponse; an unset value is None, not Ok.
 */
namespace Vesk.Contract;

public enum BUY_ITEM_STATUS : short
{
    None = 0,
    Ok = 100,
}
