namespace Vesk.Api;

/// <summary>A notice after which the game restarts. It can be answered even while the input is locked.</summary>
public sealed class CommonDialogSceneController : Component
{
    public const string SceneName = "CommonDialog";

    public static CommonDialogType DialogType { get; private set; }
    public static string MaintenanceDetail { get; private set; } = "";

    public required Dialog Dialog { get; init; }
    public required SimplePressButton OkButton { get; init; }

    /// <summary>Opens the notice. While one is open, further calls do nothing, since all of them lead to a restart.</summary>
    /// <param name="maintenanceDetail">What <see cref="CommonDialogType.MaintenanceDetail"/> shows.</param>
    public static void Open(CommonDialogType type, string maintenanceDetail = "")
    {
        if (KilnSceneManager.Instance.IsOpen(SceneName)) return;
        (DialogType, MaintenanceDetail) = (type, maintenanceDetail);
        KilnSceneManager.Instance.LoadScene(SceneName);
    }

    protected override void Start()
    {
        OkButton.OnReactionComplete = _ => SystemBuilder.ForceReboot();
        Dialog.Text.ReadsTags = DialogType != CommonDialogType.MaintenanceDetail;
        Dialog.Text.Text = DialogType switch
        {
            CommonDialogType.UpdateMaster => GameText.GetText("Word_NeedUpdateMasterData"),
            CommonDialogType.MaintenanceDetail => MaintenanceDetail,
            _ => GameText.GetText("Word_MaintenanceMessage")
        };
        Dialog.Open();
    }
}
