using Vesk.Api.Rest;

namespace Vesk.Api;

/// <content>The steps from nothing to the realtime connection, in their order.</content>
public sealed partial class ZRConnectionManager
{
    API_CONNECTION_STATUS status = API_CONNECTION_STATUS.Ended;
    Ulid accessToken;

    /// <summary>The server has let the user in.</summary>
    public bool HasAccessToken => accessToken != default;

    /// <summary>The server requires a newer version. Whoever started the connection tells the user.</summary>
    public bool IsVersionUpEvent { get; private set; }

    /// <summary>Starts connecting, unless that has begun already. <see cref="GetConnectionStatus"/> tells how far it has got.</summary>
    public void StartSignalRConnection()
    {
        if (SystemSetting.IsLocalProcessMode && SystemSetting.IsForceStreamingAssetData) FinishInitialization();
        else if (status == API_CONNECTION_STATUS.Ended) ConnectionStart();
    }

    /// <summary>Connects from the beginning, even after the connection was lost. Does nothing while already connecting.</summary>
    public void ConnectionStart()
    {
        if (connecting is { IsOver: false }) return;
        CloseHub();
        connecting = Run(Connect);
    }

    /// <summary>Ends the realtime connection, and returns whether there was one.</summary>
    public bool Disconnection()
    {
        if (status != API_CONNECTION_STATUS.Connected) return false;
        CloseHub();
        SetStatus(API_CONNECTION_STATUS.Disconnected);
        return true;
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
            if (await SetUp() && await Authenticate()) await OpenHub();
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

    async Task OpenHub()
    {
        if (!HasAccessToken) throw new ZRAPIAuthenticationException("アクセストークンが設定されていません");
        SetStatus(API_CONNECTION_STATUS._ConnectionStart);
        Hub = new(accessToken, new ZRHubReceiver(this));
        Hub.Closed += reason =>
        {
            Log.Info($"SignalR切断 : {reason?.Message}");
            SetStatus(API_CONNECTION_STATUS.Disconnected);
        };
        await Own(Hub.StartAsync());
        SetStatus(API_CONNECTION_STATUS.Connected);
        FinishInitialization();
    }

    /// <summary>Asks whether the server is in maintenance, and tells the user if so.</summary>
    public async Task<bool> FindMaintenance()
    {
        if (await Own(Connection.CheckMaintenanceMode()) is not { IsMaintenance: true } notice) return false;
        if (IsMaintenance) return true;
        IsMaintenance = true;
        CallbackLogManager.MaintenanceOpen(notice);
        GlobalMaintenanceEvent?.Invoke();
        return true;
    }

    /// <summary>Runs for every new connection, but a manager may be initialised only once.</summary>
    void FinishInitialization()
    {
        if (!IsInitialized) IsInitialized = true;
    }

    void SetStatus(API_CONNECTION_STATUS next)
    {
        if (next == status) return;
        Log.Info($"Connection: {status}, then {next}");
        status = next;
        if (IsStation(next)) GlobalStatusChangedEvent?.Invoke(next);
    }

    static bool IsStation(API_CONNECTION_STATUS status) => status
        is API_CONNECTION_STATUS.None or API_CONNECTION_STATUS.NeedAuth or API_CONNECTION_STATUS.Authorized or API_CONNECTION_STATUS.Connected
        or API_CONNECTION_STATUS.Disconnected or API_CONNECTION_STATUS.NeedRestart or API_CONNECTION_STATUS.Ended;
}
