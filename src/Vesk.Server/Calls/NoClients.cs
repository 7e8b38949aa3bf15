namespace Vesk.Server;

/// <summary>Stands in while nobody can connect yet.</summary>
internal sealed class NoClients : IClients
{
    public bool IsConnected(Ulid user) => false;

    public void Tell(Ulid user, Action<IHubReceiver> message)
    {
    }

    public void TellAll(Action<IHubReceiver> message)
    {
    }
}
