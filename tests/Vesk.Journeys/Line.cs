using System.Net;
using System.Net.Sockets;
using System.Threading.Channels;

namespace Vesk.Journeys;

/// <summary>What lies between client and server. It can be slow, and it can lose answers together with their connection.</summary>
sealed class Line : IDisposable
{
    readonly TcpListener entrance = new(IPAddress.Loopback, 0);
    int answers;

    public Line()
    {
        entrance.Start();
        Address = $"http://{entrance.LocalEndpoint}";
    }

    public string Address { get; }

    /// <summary>How much later each answer arrives.</summary>
    public TimeSpan Delay { get; init; }

    /// <summary>Loses one answer in this many; 0 loses none.</summary>
    public int Loses { get; init; }

    /// <param name="port">Where the server is.</param>
    public void Open(int port) => _ = Quietly(async () =>
    {
        while (true) _ = Join(await entrance.AcceptTcpClientAsync(), port);
    });

    public void Dispose() => entrance.Dispose();

    Task Join(TcpClient client, int port) => Quietly(async () =>
    {
        using var server = new TcpClient { NoDelay = true };
        client.NoDelay = true;
        using (client)
        {
            await server.ConnectAsync(IPAddress.Loopback, port);
            var (near, far) = (client.GetStream(), server.GetStream());
            await Task.WhenAny(Quietly(() => near.CopyToAsync(far)), Quietly(() => Answer(far, near)));
        }
    });

    async Task Answer(NetworkStream server, NetworkStream client)
    {
        var underway = Channel.CreateUnbounded<(byte[] Bytes, DateTime Arrival)>();
        var arriving = Quietly(async () =>
        {
            await foreach (var (bytes, arrival) in underway.Reader.ReadAllAsync())
            {
                if (arrival - DateTime.UtcNow is { Ticks: > 0 } rest) await Task.Delay(rest);
                await client.WriteAsync(bytes);
            }
        });
        try
        {
            var buffer = new byte[65536];
            while (await server.ReadAsync(buffer) is > 0 and var length)
            {
                if (Loses > 0 && Interlocked.Increment(ref answers) % Loses == 0) return;
                await underway.Writer.WriteAsync((buffer[..length], DateTime.UtcNow + Delay));
            }
        }
        finally
        {
            underway.Writer.Complete();
        }
        await arriving;
    }

    /// <summary>When one side has gone, the other one learns it by the end of its connection.</summary>
    static async Task Quietly(Func<Task> work)
    {
        try
        {
            // The game's thread may have ended before it.
            await Task.Run(work).ConfigureAwait(false);
        }
        catch (Exception e) when (e is IOException or SocketException or ObjectDisposedException)
        {
        }
    }
}
