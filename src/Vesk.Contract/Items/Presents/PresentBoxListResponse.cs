/*
 * Answers GetPresentBoxList with the waiting presents, or a null list, and a time.
 */
namespace Vesk.Contract;

public partial class PresentBoxListResponse : APIResponse
{
    [Key("list")] public PresentItem[]? ItemList { get; set; }
    [Key("last_time")] public DateTime LastTime { get; set; }
}
