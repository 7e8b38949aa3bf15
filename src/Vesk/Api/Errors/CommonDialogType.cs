namespace Vesk.Api;

public enum CommonDialogType
{
    None = 0,

    /// <summary>The server has new master data.</summary>
    UpdateMaster = 1,

    /// <summary>Maintenance is under way.</summary>
    MaintenanceInfo = 2,

    /// <summary>The same, in the server's own words, with the times.</summary>
    MaintenanceDetail = 3
}
