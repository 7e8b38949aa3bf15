/*
 * Answers with one set of frozen item effects, or null.
 */
namespace Vesk.Contract;

public partial class FreezeItemResponse : APIResponse
{
    [Key("freeze")] public FreezeItemListValue? FreezeData { get; set; }
}
