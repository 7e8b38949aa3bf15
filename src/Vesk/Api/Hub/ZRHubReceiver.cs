namespace Vesk.Api;

/// <summary>Handles what the server sends unasked. Most of it waits for the map, which checks the manager's flags.</summary>
public sealed class ZRHubReceiver(ZRConnectionManager manager) : IHubReceiver
{
    public void UpdateTileStadiumList() => manager.NeedUpdateTileStadiums = true;

    public void StadiumInformationUpdate(Ulid stadiumKey) => Log.Info($"Stadium {stadiumKey} has changed.");

    public void UpdateMasterDatas() => manager.NeedUpdateMasterData = true;

    public void ClientNeedUpdate() => VuiUIManager.Instance?.OpenAppUpdateDialog();

    public void TestEcho(string? message) => Log.Info("TestEcho:" + message);
}
