/*
 * Reports two amounts of free coins, as "free" and "total".
 */
namespace Vesk.Contract;

public partial class FriendDropResponse : APIResponse
{
    [Key("free")] public int FreeCoin { get; set; }
    [Key("total")] public int TotalFreeCoin { get; set; }
}
