namespace Vesk.App;

// Names that the connection needs and that have no home yet. Whoever builds one takes it out of here.

public enum CommonDialogType
{
    None = 0,
    UpdateMaster = 1,
    MaintenanceInfo = 2,
    MaintenanceDetail = 3
}

public class CommonDialogSceneController
{
    public static Action? OnOkAction { get; set; }
    public static CommonDialogType DialogType { get; set; }
    public static string MaintenanceDetail { get; set; } = "";
}
