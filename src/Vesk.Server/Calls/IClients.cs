namespace Vesk.Server;

/// <summary>Sends messages to users who are connected; others miss them.</summary>
internal interface IClients
{
    bool IsConnected(Ulid user);

    void Tell(Ulid user, Action<IHubReceiver> message);

    void TellAll(Action<IHubReceiver> message);
}
