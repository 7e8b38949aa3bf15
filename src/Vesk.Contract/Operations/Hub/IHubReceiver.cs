namespace Vesk.Contract;

/// <summary>What the game server tells a client without being asked.</summary>
[OperationGroup]
public interface IHubReceiver
{
    /// <summary>The stadiums around the user have changed.</summary>
    void UpdateTileStadiumList();

    void StadiumInformationUpdate(Ulid stadiumKey);

    /// <summary>The master data have changed.</summary>
    void UpdateMasterDatas();

    /// <summary>This version of the client is too old.</summary>
    void ClientNeedUpdate();

    void TestEcho(string? message);
}
