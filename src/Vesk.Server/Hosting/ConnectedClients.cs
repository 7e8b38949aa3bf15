using Microsoft.AspNetCore.SignalR;

namespace Vesk.Server;

/// <summary>Who is connected, and how to reach them.</summary>
sealed class ConnectedClients(IHubContext<GameHub> hub) : IClients
{
    readonly Lock gate = new();
    readonly Dictionary<Ulid, HashSet<string>> connections = [];

    public IHubReceiver Everyone => Proxy(hub.Clients.All);

    public IHubReceiver To(Ulid user) => Proxy(hub.Clients.Clients(ConnectionsOf(user)));

    public void Add(Ulid user, string connection)
    {
        lock (gate)
        {
            if (!connections.TryGetValue(user, out var own)) connections[user] = own = [];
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

    /// <summary>Doesn't wait for delivery: a client that has just left misses the message.</summary>
    static HubReceiverProxy Proxy(IClientProxy clients) =>
        new((message, parameters) => _ = clients.SendCoreAsync(message, [parameters]));

    string[] ConnectionsOf(Ulid user)
    {
        lock (gate)
            return connections.TryGetValue(user, out var own) ? [.. own] : [];
    }
}
