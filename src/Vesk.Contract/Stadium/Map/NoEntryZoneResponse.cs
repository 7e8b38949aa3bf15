/*
 * Returns the no-entry zones with the call's outcome.
 */
namespace Vesk.Contract;

public partial class NoEntryZoneResponse : APIResponse
{
    [Key("list")] public NoEntryZoneValue[]? NoEntryZoneList { get; set; }
}
