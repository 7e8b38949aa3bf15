using Vesk.Api.Rest;

namespace Vesk.Api;

/// <summary>
/// Tells the user that the game can't go on: something failed, or the server is in maintenance. Either way, only a reboot leads back.
/// </summary>
public sealed class CallbackLogManager : SystemInBehaver<CallbackLogManager>
{
    const int LongestReport = 4000;

    /// <summary>The error window is open. Only a reboot closes it.</summary>
    public bool IsErrored { get; private set; }

    public override void Initialize() => IsInitialized = true;

    /// <summary>Opens the error window and reports to the developers. While it is open, further errors are ignored as mere consequences.</summary>
    /// <remarks>May be called on any thread.</remarks>
    public static void ErrorOpen(string log, string? trace)
    {
        if (!KilnHost.Exists) return;
        if (MainThread.IsCurrent) Instance?.Open(log, trace);
        else MainThread.Post(() => Instance?.Open(log, trace));
    }

    /// <summary>Tells the user about the maintenance: with its details at the start of the game, without them during play.</summary>
    public static void MaintenanceOpen(MaintenanceResponse response)
    {
        if (ZRConnectionManager.Instance is { IsInitialized: true }) CommonDialogSceneController.Open(CommonDialogType.MaintenanceInfo);
        else CommonDialogSceneController.Open(CommonDialogType.MaintenanceDetail, Tell(response.Info));
    }

    void Open(string log, string? trace)
    {
        if (IsErrored || ZRConnectionManager.Instance is { IsMaintenance: true }) return;
        IsErrored = true;
        LeaveDeveloperModes();
        ErrorWindow.Open(Actor);
        Other.SendCrashReport(new Exception(log), trace, LongestReport).Forget();
    }

    /// <summary>Otherwise the same error might return after each reboot.</summary>
    static void LeaveDeveloperModes()
    {
        SystemSetting.IsLocalProcessMode = SystemSetting.IsForceStreamingAssetData = SystemSetting.IsLocalSaveMode = false;
        SystemSetting.IsForceDornwellMode = false;
    }

    static string Tell(MaintenanceInfo? info) =>
        $"{info?.Description?.ToLString()}\n{info?.StartTime?.Moment()} ー {info?.EndTime?.Moment()}";

    sealed class Recipe : ManagerRecipe<CallbackLogManager>
    {
        protected override CallbackLogManager Build() =>
            Ui.Canvas(nameof(CallbackLogManager), CanvasOrder.ErrorWindow).Actor.Add(new CallbackLogManager());
    }
}
