using System.Net;
using System.Net.Sockets;

namespace Vesk.Tests.Api;

/// <summary>Lies between client and server, and can be cut or fall silent.</summary>
public sealed class Cable : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly int serverPort;
    readonly List<TcpClient> ends = [];
    volatile bool losesNextAnswer, swallowsNextAnswer;
    volatile bool isPulled, isSilent;
    volatile int silences;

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

    /// <summary>The next answer alone never arrives. All others do.</summary>
    public void SwallowNextAnswer() => swallowsNextAnswer = true;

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

    /// <summary>It still takes connections and whatever is sent, and hands nothing on. What it has swallowed, connections too, stays lost.</summary>
    public void FallSilent()
    {
        isSilent = true;
        silences++;
    }

    public void PlugIn() => isPulled = isSilent = false;

    public void Dispose() => listener.Dispose();

    async Task Accept()
    {
        while (true)
        {
            var client = await listener.AcceptTcpClientAsync();
            if (isPulled) client.Dispose();
            else if (isSilent) Keep(client);
            else _ = Join(client);
        }
    }

    async Task Join(TcpClient client)
    {
        var server = new TcpClient();
        Keep(client, server);
        try
        {
            await server.ConnectAsync(IPAddress.Loopback, serverPort);
        }
        catch (SocketException)
        {
            // The server is away, and whoever calls it learns that.
            client.Dispose();
            return;
        }
        _ = Carry(client, server, isAnswer: false);
        _ = Carry(server, client, isAnswer: true);
    }

    void Keep(params ReadOnlySpan<TcpClient> more)
    {
        lock (ends) ends.AddRange(more);
    }

    async Task Carry(TcpClient from, TcpClient to, bool isAnswer)
    {
        var begun = silences;
        using (from)
        using (to)
        {
            var buffer = new byte[16384];
            while (await from.GetStream().ReadAsync(buffer) is > 0 and var length)
            {
                if (begun != silences) continue;
                if (isAnswer && losesNextAnswer)
                {
                    losesNextAnswer = false;
                    Cuts++;
                    return;
                }
                if (isAnswer && swallowsNextAnswer)
                {
                    swallowsNextAnswer = false;
                    continue;
                }
                await to.GetStream().WriteAsync(buffer.AsMemory(0, length));
            }
        }
    }
}
