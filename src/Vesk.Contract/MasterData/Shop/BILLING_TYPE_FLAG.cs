/*
 * Tells which coins an offer takes; the bits combine, so both are 3, and Free equals None.
 */
namespace Vesk.Contract;

[Flags]
public enum BILLING_TYPE_FLAG
{
    None = 0,
    Free = None,
    FreeCoin = 1,
    PaidCoin = 2,
}
