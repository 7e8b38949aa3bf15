namespace Vesk.DevTools;

/// <summary>Shows how to listen to the connection: writes what happens to it into the log. Put it into a scene of your own.</summary>
public sealed class SampleConnectorController : Component
{
    const int MostErrors = 5;

    ZRConnectionManager? connectionManager;
    bool inModal;

    /// <summary>What has come while the user had to be told something.</summary>
    API_CONNECTION_STATUS? inModalStatus;

    protected override void Awake() => Run(async () =>
    {
        await Until(() => SystemBuilder.IsInitialized.CurrentValue && ZRConnectionManager.Instance is { IsInitialized: true });
        connectionManager = ZRConnectionManager.Instance!;
        connectionManager.GlobalStatusChangedEvent += StatusChangeEventHandler;
        connectionManager.GlobalVersionUpEvent += VersionUpEventHandler;
        connectionManager.GlobalMaintenanceEvent += MaintenanceEventHandler;
        connectionManager.GlobalConnectionErrorEvent += ConnectionErrorEventHandler;
        connectionManager.GlobalExceptionEvent += ExceptionEventHandler;
        connectionManager.GlobalNeedUserLoginEvent += NeedUserLoginEventHandler;
        connectionManager.GlobalNeedUserSetupEvent += NeedUserSetupEventHandker;
        connectionManager.GlobalUserLoginEvent += UserLoginEventHandler;
    });

    protected override void OnDestroy()
    {
        if (connectionManager == null) return;
        connectionManager.GlobalStatusChangedEvent -= StatusChangeEventHandler;
        connectionManager.GlobalVersionUpEvent -= VersionUpEventHandler;
        connectionManager.GlobalMaintenanceEvent -= MaintenanceEventHandler;
        connectionManager.GlobalConnectionErrorEvent -= ConnectionErrorEventHandler;
        connectionManager.GlobalExceptionEvent -= ExceptionEventHandler;
        connectionManager.GlobalNeedUserLoginEvent -= NeedUserLoginEventHandler;
        connectionManager.GlobalNeedUserSetupEvent -= NeedUserSetupEventHandker;
        connectionManager.GlobalUserLoginEvent -= UserLoginEventHandler;
    }

    public Task APITest() => connectionManager!.TestEcho("遅延Echo", 3);

    void StatusChangeEventHandler(API_CONNECTION_STATUS status)
    {
        Log.Info($"{nameof(StatusChangeEventHandler)}:{status}");
        inModalStatus = inModal ? status : null;
        if (!inModal && status == API_CONNECTION_STATUS.Connected) APITest().Forget();
    }

    void VersionUpEventHandler(VERSION_STATUS status) =>
        Tell($"{nameof(VersionUpEventHandler)}:{status}", status == VERSION_STATUS.RecommendUpdate ? "バージョンアップが推奨です" : "バージョンアップが必須です");

    void MaintenanceEventHandler() => Tell(nameof(MaintenanceEventHandler), "メンテナンス中です。");

    void ConnectionErrorEventHandler(int count)
    {
        var what = $"{nameof(ConnectionErrorEventHandler)}:{count}";
        if (count > MostErrors) Tell(what, "電波環境の良いところで遊んで下さい。");
        else Log.Info(what);
    }

    static void ExceptionEventHandler(Exception e)
    {
        Log.Info(nameof(ExceptionEventHandler));
        Log.Info(e.ToString());
    }

    void NeedUserLoginEventHandler() => Tell(nameof(NeedUserLoginEventHandler), "ログインが必要です。");

    static void NeedUserSetupEventHandker(UserDetail user) => Log.Info($"{nameof(NeedUserSetupEventHandker)}:{user.Key}");

    static void UserLoginEventHandler(UserDetail user) => Log.Info($"{nameof(UserLoginEventHandler)}:{user.Key}");

    /// <summary>The user would read the words in a dialog.</summary>
    void Tell(string what, string words)
    {
        Log.Info(what);
        inModal = true;
        Log.Info(words);
    }
}
