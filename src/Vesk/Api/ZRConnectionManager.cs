using Vesk.Api.Rest;

namespace Vesk.Api;

/// <summary>
/// The one object through which screens reach the game server. Each operation is a method:
/// <code>var bag = await Own(ZRConnectionManager.Instance!.GetItemList());</code>
/// </summary>
public sealed partial class ZRConnectionManager : SystemInBehaver<ZRConnectionManager>
{
    Routine? connecting;

    /// <summary>The realtime connection, as soon as it is started.</summary>
    internal HubClient? Hub { get; set; }

    /// <summary>The server has new master data. The map checks this each frame, tells the user and reboots.</summary>
    public bool NeedUpdateMasterData { get; set; }

    /// <summary>The server has news of the stadiums around the user. The map checks this each frame and fetches it.</summary>
    public bool NeedUpdateTileStadiums { get; set; }

    /// <summary>The server's tables have been loaded, which signing in and the tutorial need.</summary>
    public bool HasMasterData { get; set; }

    /// <summary>The user knows about a maintenance and can only restart the game.</summary>
    public bool IsMaintenance { get; private set; }

    /// <summary>Also called after a sign-out, before the game restarts.</summary>
    public override void Initialize()
    {
        Disconnect();
        (NeedUpdateMasterData, NeedUpdateTileStadiums, IsMaintenance, IsSNSAuthWaiting, IsVersionUpEvent) = (false, false, false, false, false);
        Config.ForgetServers();
    }

    public API_CONNECTION_STATUS GetConnectionStatus() => status;

    /// <summary>The address of the game's web pages.</summary>
    public string GetRestDomain() => Config.RestServer;

    /// <summary>Asks the server again where they are.</summary>
    public async Task<string> GetRestDomainUrl()
    {
        await Own(Connection.Setup());
        return GetRestDomain();
    }

    public Ulid GetUserKey() => UserConfig.UserKey is var user && user != default ? user : Config.LocalUserKey;

    protected override void Awake() => LocalSaveDataManager.UserForgotten += Initialize;

    protected override void OnDestroy()
    {
        LocalSaveDataManager.UserForgotten -= Initialize;
        Disconnect();
    }

    void Disconnect()
    {
        connecting?.Stop();
        connecting = null;
        CloseHub();
        accessToken = default;
        status = API_CONNECTION_STATUS.Ended;
    }

    void CloseHub()
    {
        Hub?.DisposeAsync().AsTask().Forget();
        Hub = null;
    }

    sealed class Recipe : ManagerRecipe<ZRConnectionManager>
    {
        protected override ZRConnectionManager Build() => new Actor(nameof(ZRConnectionManager)).Add(new ZRConnectionManager());
    }
}
