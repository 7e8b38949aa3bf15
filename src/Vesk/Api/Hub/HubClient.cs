using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;

namespace Vesk.Api;

/// <summary>One realtime connection. It reconnects by itself after the network has been down for a while.</summary>
public sealed class HubClient : IAsyncDisposable
{
    /// <summary>Between two attempts to start.</summary>
    static readonly TimeSpan pause = TimeSpan.FromSeconds(0.5);

    readonly HubConnection connection;
    bool isOver;

    /// <param name="accessToken">The token that the server gave this device to connect with.</param>
    /// <param name="receiver">Receives, on the main thread, what the server sends unasked.</param>
    public HubClient(Ulid accessToken, IHubReceiver receiver)
    {
        connection = Build($"{Config.WssrServer}/wssr/api/v1?token={accessToken}");
        foreach (var message in HubReceiverOperations.All)
            connection.On<byte[]>(message.Name, parameters => Post(() => Hear(message, receiver, parameters).Forget()));
        connection.Closed += reason =>
        {
            Post(() => Closed?.Invoke(reason));
            return Task.CompletedTask;
        };
    }

    /// <summary>Raised on the main thread when the connection is lost for good, but not when this client ends it.</summary>
    public event Action<Exception?>? Closed;

    /// <summary>Completes when the server has answered a first call. Nothing reconnects by itself before that, so this keeps trying.</summary>
    public async Task StartAsync()
    {
        var patience = new Patience(isNeeded: true, () => IsConnected);
        using var limit = patience.Begin();
        while (true)
        {
            try
            {
                if (connection.State == HubConnectionState.Disconnected) await connection.StartAsync(patience.End);
                await NewCall(() => this, patience.End).CheckWssrConnection();
                return;
            }
            catch (Exception e) when (e is not ZRAPIException)
            {
                if (isOver || patience.IsOver) throw new ZRAPIConnectionError("SignalRハブの接続処理に失敗しました", e);
                Log.Warn($"The realtime connection did not begin: {e.Message}");
            }
            await Task.Delay(pause, Time.Clock);
        }
    }

    /// <summary>The connection was lost and is being re-established.</summary>
    public bool IsReconnecting => connection.State == HubConnectionState.Reconnecting;

    /// <summary>The server was still there a few seconds ago.</summary>
    public bool IsConnected => connection.State == HubConnectionState.Connected;

    /// <summary>The server's operations, for one call, which may then safely be repeated.</summary>
    public IHubMethod NewCall() => NewCall(() => this);

    /// <param name="present">Returns the client for each attempt: after a lost connection it may be a new one.</param>
    /// <param name="end">Once cancelled, nothing more is sent.</param>
    public static IHubMethod NewCall(Func<HubClient?> present, CancellationToken end = default) => new HubMethodProxy(new HubCall(() =>
        present()?.connection ?? throw new InvalidOperationException("There is no realtime connection."), end));

    public ValueTask DisposeAsync()
    {
        isOver = true;
        return connection.DisposeAsync();
    }

    static HubConnection Build(string address)
    {
        var builder = new HubConnectionBuilder().WithAutomaticReconnect(new ConnectionRetryPolicy());
        builder.WithUrl(address, options =>
        {
            options.Transports = HttpTransportType.WebSockets;
            options.SkipNegotiation = true;
            options.WebSocketFactory = new HubSocket().Open;
        });
        builder.AddMessagePackProtocol(options => options.SerializerOptions = Wire.Options);
        return builder.Build();
    }

    /// <summary>Ignores what a connection still reports after its end.</summary>
    void Post(Action work) => MainThread.Post(() =>
    {
        if (!isOver) work();
    });

    static async Task Hear(Operation<IHubReceiver> message, IHubReceiver receiver, byte[] parameters)
    {
        try
        {
            await message.Run(receiver, parameters);
        }
        catch (WireFormatException e)
        {
            Log.Warn($"The server's message {message.Name} can't be read: {e.Message}");
        }
    }
}
