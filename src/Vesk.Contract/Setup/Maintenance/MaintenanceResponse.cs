/*
 * Reports maintenance by the mere presence of a notice, whatever its type or times.
 */
namespace Vesk.Contract;

public partial class MaintenanceResponse : APIResponse
{
    [Key("info")] public MaintenanceInfo? Info { get; set; }

    public bool IsMaintenance => Info is not null;
}
