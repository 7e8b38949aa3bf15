/*
 * Counts a user's free and paid coins separately, from 0.
 */
namespace Vesk.Server;

sealed class Wallet
{
    public int FreeCoins { get; set; }
    public int PaidCoins { get; set; }
}
