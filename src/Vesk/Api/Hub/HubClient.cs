using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;

namespace Vesk.Api;

/// <summary>One realtime connection. It comes back by itself when the network was away for a while.</summary>
public sealed class HubClient : IAsyncDisposable
{
    /// <summary>Between two tries to begin.</summary>
    static readonly TimeSpan pause = TimeSpan.FromSeconds(0.5);

    readonly HubConnection connection;
    bool isOver;

    /// <param name="accessToken">What the server gave this device to connect with.</param>
    /// <param name="receiver">Hears on the main thread what the server says unasked.</param>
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

    /// <summary>Ends when the server has answered a first call. Only later on does the connection come back by itself, so until then it is tried again here.</summary>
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

    /// <summary>The connection was lost and is being sought.</summary>
    public bool IsComingBack => connection.State == HubConnectionState.Reconnecting;

    /// <summary>The server was there a few seconds ago.</summary>
    public bool IsConnected => connection.State == HubConnectionState.Connected;

    /// <summary>The server's operations, for one call, which may then be repeated.</summary>
    public IHubMethod NewCall() => NewCall(() => this);

    /// <param name="present">Gives the client of each try: after a loss it may be another one.</param>
    /// <param name="end">After it nothing is sent any more.</param>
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

    /// <summary>What a connection still has to say after its end is of no interest.</summary>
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
