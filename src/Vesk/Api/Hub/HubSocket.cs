using System.Net.WebSockets;
using Microsoft.AspNetCore.Http.Connections.Client;

namespace Vesk.Api;

/// <summary>
/// Opens the socket of a realtime connection. Neither a server that takes a connection and says nothing nor a line that has gone dead
/// can hold up the calls for long. All limits are real time, for sockets know no other.
/// </summary>
sealed class HubSocket
{
    /// <summary>For one try to connect. What is only slow succeeds with the second one.</summary>
    static readonly TimeSpan firstTry = TimeSpan.FromSeconds(4), laterTries = TimeSpan.FromSeconds(8);

    /// <summary>After so long without a word the other end is asked whether it is there, and has so long to answer. The socket does that by itself, also while the server works on a long call.</summary>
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
