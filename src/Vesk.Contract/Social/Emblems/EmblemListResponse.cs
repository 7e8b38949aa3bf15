/*
 * Returns a list of emblems together with the call's outcome.
 */
namespace Vesk.Contract;

public partial class EmblemListResponse : APIResponse
{
    [Key("list")] public EmblemValue[]? EmblemList { get; set; }
}
