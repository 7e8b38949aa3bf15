namespace Vesk.Server;

/// <summary>Stands in while nobody can connect yet.</summary>
internal sealed class NoClients : IClients
{
    public IHubReceiver Everyone { get; } = new HubReceiverProxy((_, _) => { });

    public IHubReceiver To(Ulid user) => Everyone;

    public bool IsConnected(Ulid user) => false;
}
