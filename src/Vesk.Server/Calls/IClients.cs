namespace Vesk.Server;

/// <summary>Sends messages to connected users; others miss them.</summary>
interface IClients
{
    IHubReceiver Everyone { get; }

    IHubReceiver To(Ulid user);

    bool IsConnected(Ulid user);
}
