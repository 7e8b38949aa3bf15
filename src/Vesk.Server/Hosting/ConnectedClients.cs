using Microsoft.AspNetCore.SignalR;

namespace Vesk.Server;

/// <summary>Who is connected, and how to reach them.</summary>
internal sealed class ConnectedClients(IHubContext<GameHub> hub) : IClients
{
    private readonly Lock gate = new();
    private readonly Dictionary<Ulid, HashSet<string>> connections = [];

    public void Add(Ulid user, string connection)
    {
        lock (gate)
        {
            if (!connections.TryGetValue(user, out var own))
                connections[user] = own = [];
            own.Add(connection);
        }
    }

    /// <summary>True when it was the user's last connection.</summary>
    public bool Remove(Ulid user, string connection)
    {
        lock (gate)
            return connections.TryGetValue(user, out var own) && own.Remove(connection) && own.Count == 0 && connections.Remove(user);
    }

    public bool IsConnected(Ulid user)
    {
        lock (gate)
            return connections.ContainsKey(user);
    }

    public void Tell(Ulid user, Action<IHubReceiver> message)
    {
        string[] own;
        lock (gate)
            own = connections.TryGetValue(user, out var known) ? [.. known] : [];
        if (own.Length > 0)
            Send(hub.Clients.Clients(own), message);
    }

    public void TellAll(Action<IHubReceiver> message) => Send(hub.Clients.All, message);

    /// <summary>Nobody waits for it: a client who has just left misses the message.</summary>
    private static void Send(IClientProxy to, Action<IHubReceiver> message) =>
        message(new HubReceiverProxy((name, parameters) => _ = to.SendCoreAsync(name, [parameters])));
}
