namespace Vesk.Server;

internal sealed class Wallet
{
    public int FreeCoins { get; set; }
    public int PaidCoins { get; set; }
}
