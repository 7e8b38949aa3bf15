namespace Vesk.Api;

public enum CommonDialogType
{
    None = 0,

    /// <summary>The server has new master data.</summary>
    UpdateMaster = 1,

    /// <summary>There is a maintenance.</summary>
    MaintenanceInfo = 2,

    /// <summary>The server's own words about it, with its time.</summary>
    MaintenanceDetail = 3
}
