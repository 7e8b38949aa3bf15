namespace Vesk.Server;

/// <summary>Stands in until clients can connect.</summary>
sealed class NoClients : IClients
{
    public IHubReceiver Everyone { get; } = new HubReceiverProxy((_, _) => { });

    public IHubReceiver To(Ulid user) => Everyone;

    public bool IsConnected(Ulid user) => false;
}
