/*
 * Reports how many likes remain, next to the maximum count.
 */
namespace Vesk.Contract;

public partial class RemainNiceCountResponse : APIResponse
{
    [Key("remain")] public int RemainNice { get; set; }
    [Key("max")] public int MaxCount { get; set; }
}
