namespace Vesk.Server;

/// <summary>Reaches users who are connected; others miss what they are told.</summary>
interface IClients
{
    IHubReceiver Everyone { get; }

    IHubReceiver To(Ulid user);

    bool IsConnected(Ulid user);
}
