namespace Vesk.Server;

/// <summary>Stands in while nobody can connect yet.</summary>
sealed class NoClients : IClients
{
    public IHubReceiver Everyone { get; } = new HubReceiverProxy((_, _) => { });

    public IHubReceiver To(Ulid user) => Everyone;

    public bool IsConnected(Ulid user) => false;
}
