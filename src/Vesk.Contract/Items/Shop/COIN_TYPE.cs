/*
 * Chooses the coin that pays for a purchase: one value, not bits to combine as in
 * BILLING_TYPE_FLAG.
 */
namespace Vesk.Contract;

public enum COIN_TYPE : short
{
    None = 0,
    Free = 1,
    Paid = 2,
}
