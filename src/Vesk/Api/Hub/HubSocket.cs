using System.Net.WebSockets;
using Microsoft.AspNetCore.Http.Connections.Client;

namespace Vesk.Api;

/// <summary>
/// Opens the socket of a realtime connection. Neither a server that accepts the connection and then stays silent nor a dead line can
/// hold up calls for long. All limits are in real time, because sockets know no other.
/// </summary>
sealed class HubSocket
{
    /// <summary>For one attempt to connect. If the server is merely slow, the second one succeeds.</summary>
    static readonly TimeSpan firstTry = TimeSpan.FromSeconds(4), laterTries = TimeSpan.FromSeconds(8);

    /// <summary>
    /// After this much silence the socket asks whether the other end is still there, which then has this long to answer. It does so
    /// by itself, even while the server is working on a long call.
    /// </summary>
    static readonly TimeSpan silence = TimeSpan.FromSeconds(2), answer = TimeSpan.FromSeconds(5);

    bool isRepeated;

    public async ValueTask<WebSocket> Open(WebSocketConnectionContext context, CancellationToken end)
    {
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(end);
        limit.CancelAfter(isRepeated ? laterTries : firstTry);
        isRepeated = true;
        var socket = new ClientWebSocket { Options = { Proxy = new OutsideProxy(), KeepAliveInterval = silence, KeepAliveTimeout = answer } };
        try
        {
            await socket.ConnectAsync(context.Uri, limit.Token).ConfigureAwait(false);
        }
        catch
        {
            socket.Dispose();
            throw;
        }
        isRepeated = false;
        return socket;
    }
}
