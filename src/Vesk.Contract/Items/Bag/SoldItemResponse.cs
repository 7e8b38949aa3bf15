/*
 * Answers a sale with two free coin values, an amount and a total.
 */
namespace Vesk.Contract;

public partial class SoldItemResponse : APIResponse
{
    [Key("free")] public int FreeCoin { get; set; }
    [Key("total")] public int TotalFreeCoin { get; set; }
}
