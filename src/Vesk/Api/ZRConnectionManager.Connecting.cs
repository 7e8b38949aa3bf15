using Kiln;
using Vesk.Api.Rest;
using Vesk.App;
using Vesk.Contract;

namespace Vesk.Api;

/// <content>The way from nothing to the realtime connection, in the order in which it is gone.</content>
public sealed partial class ZRConnectionManager
{
    API_CONNECTION_STATUS status = API_CONNECTION_STATUS.Ended;

    /// <summary>The server refuses this version of the game.</summary>
    public bool IsVersionUpEvent { get; private set; }

    /// <summary>Begins to connect, if that hasn't begun. <see cref="GetConnectionStatus"/> tells how far it is.</summary>
    public void StartSignalRConnection()
    {
        if (SystemSetting.IsLocalProcessMode && SystemSetting.IsForceStreamingAssetData) IsInitialized = true;
        else if (status == API_CONNECTION_STATUS.Ended) connecting = Run(Connect);
    }

    async Task Connect()
    {
        try
        {
            await GoOnline();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Error(e, "The connection failed");
            CallbackLogManager.ErrorOpen(e.Message, e.StackTrace);
            GlobalExceptionEvent?.Invoke(e);
        }
    }

    async Task GoOnline()
    {
        try
        {
            if (await SetUp() && await Authenticate() is { } start) await OpenHub(start.AccessToken);
        }
        catch (ZRAPIMaintenanceException)
        {
            if (!await FindMaintenance()) throw;
        }
    }

    async Task<bool> SetUp()
    {
        SetStatus(API_CONNECTION_STATUS.None);
        SetStatus(API_CONNECTION_STATUS._SetupStart);
        var answer = await Own(Connection.Setup());
        if (answer.VersionStatus != VERSION_STATUS.NeedUpdate) return true;

        IsVersionUpEvent = true;
        GlobalVersionUpEvent?.Invoke(answer.VersionStatus);
        SetStatus(API_CONNECTION_STATUS.Ended);
        return false;
    }

    async Task OpenHub(Ulid accessToken)
    {
        SetStatus(API_CONNECTION_STATUS._ConnectionStart);
        hub = new(accessToken, new ZRHubReceiver(this));
        hub.Closed += reason =>
        {
            Log.Info($"SignalR切断 : {reason?.Message}");
            SetStatus(API_CONNECTION_STATUS.Disconnected);
        };
        await Own(hub.StartAsync());
        SetStatus(API_CONNECTION_STATUS.Connected);
        IsInitialized = true;
    }

    /// <summary>Asks whether the server is in maintenance, and tells the user if so.</summary>
    async Task<bool> FindMaintenance()
    {
        if (await Own(Connection.CheckMaintenanceMode()) is not { IsMaintenance: true } notice) return false;
        if (IsMaintenance) return true;
        IsMaintenance = true;
        CallbackLogManager.MaintenanceOpen(notice);
        GlobalMaintenanceEvent?.Invoke();
        return true;
    }

    void SetStatus(API_CONNECTION_STATUS next)
    {
        if (next == status) return;
        Log.Info($"Connection: {status}, then {next}");
        status = next;
        GlobalStatusChangedEvent?.Invoke(next);
    }
}
