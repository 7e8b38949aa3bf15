using System.Net;
using System.Net.Sockets;

namespace Vesk.Tests.Api;

/// <summary>Lies between client and server, and can be cut.</summary>
public sealed class Cable : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly int serverPort;
    readonly List<TcpClient> ends = [];
    volatile bool losesNextAnswer;
    volatile bool isPulled;

    public Cable(string server)
    {
        serverPort = new Uri(server).Port;
        listener.Start();
        Task.Run(Accept);
    }

    public string Address => $"http://{listener.LocalEndpoint}";

    /// <summary>How often it broke.</summary>
    public int Cuts { get; private set; }

    /// <summary>The next call still reaches the server, but the cable breaks when the answer comes.</summary>
    public void LoseNextAnswer() => losesNextAnswer = true;

    /// <summary>Nothing comes through until it is plugged in again.</summary>
    public void Pull()
    {
        isPulled = true;
        lock (ends)
        {
            foreach (var end in ends) end.Dispose();
            ends.Clear();
        }
    }

    public void PlugIn() => isPulled = false;

    public void Dispose() => listener.Dispose();

    async Task Accept()
    {
        while (true)
        {
            var client = await listener.AcceptTcpClientAsync();
            if (isPulled)
            {
                client.Dispose();
                continue;
            }
            var server = new TcpClient();
            lock (ends) ends.AddRange([client, server]);
            await server.ConnectAsync(IPAddress.Loopback, serverPort);
            _ = Carry(client, server, isAnswer: false);
            _ = Carry(server, client, isAnswer: true);
        }
    }

    async Task Carry(TcpClient from, TcpClient to, bool isAnswer)
    {
        using (from)
        using (to)
        {
            var buffer = new byte[16384];
            while (await from.GetStream().ReadAsync(buffer) is > 0 and var length)
            {
                if (isAnswer && losesNextAnswer)
                {
                    losesNextAnswer = false;
                    Cuts++;
                    return;
                }
                await to.GetStream().WriteAsync(buffer.AsMemory(0, length));
            }
        }
    }
}
