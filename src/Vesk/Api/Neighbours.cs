using Vesk.Contract;

namespace Vesk.App;

// Names that the connection needs and that have no home yet. Whoever builds one takes it out of here.

public class SystemSetting
{
    public static bool IsLocalProcessMode { get; set; }
    public static bool IsForceStreamingAssetData { get; set; }
    public static bool IsLocalSaveMode { get; set; }
    public static bool IsSkipTutorial { get; set; }

    public static LANG_CODE GetLangCode() => LANG_CODE.EN;

    public void SetAutholizedSns(LOGIN_TYPE type)
    {
    }

    public void SetHasFinishedTutorial(bool finished)
    {
    }
}

public class MasterDataManager
{
    public static bool IsInitMaster { get; set; } = true;
}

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

public static class LanguageTexts
{
    public static string? ToLString(this LanguageStringValue text) => text.EN;
}
