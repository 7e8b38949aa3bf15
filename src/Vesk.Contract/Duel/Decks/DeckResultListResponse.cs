/*
 * Returns street teams with their match records; the array may be null.
 */
namespace Vesk.Contract;

public partial class DeckResultListResponse : APIResponse
{
    [Key("list")] public DeckResultValue[]? DeckList { get; set; }
}
