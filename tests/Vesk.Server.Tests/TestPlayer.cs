/*
 * Plays one user against a TestServer, over REST for signing in and over SignalR for the rest.
 * Start obtains the terminal key, the user key and the access token, and Connect needs that token
 * for its address. Tests that want to stop in between call AskToStart and SignIn themselves.
 * TestServer disposes the players it made before it stops the host.
 */
using System.Collections.Concurrent;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;

namespace Vesk.Server.Tests;

/// <summary>A user with a client of their own: <c>await player.Hub.GetItemList([])</c>.</summary>
public sealed class TestPlayer : IAsyncDisposable
{
    readonly TestServer server;
    HubConnection? connection;

    internal TestPlayer(TestServer server)
    {
        this.server = server;
        Rest = new RestCaller(server.Address, TestServer.Secret);
    }

    public RestCaller Rest { get; }

    /// <summary>The realtime operations.</summary>
    public IHubMethod Hub => new HubMethodProxy(Caller);

    /// <summary>
    /// Made anew on each access, so it uses the current connection after another Connect, and
    /// throws before the first.
    /// </summary>
    public HubCaller Caller => new(connection ?? throw new InvalidOperationException("The player is not connected."));

    public Ulid Terminal { get; set; }
    public Ulid Key { get; set; }
    public Ulid Token { get; set; }

    /// <summary>Names of the messages that the server has sent.</summary>
    public BlockingCollection<string> Heard { get; } = [];

    /// <summary>Starts as the game does: signs in through the link when asked to.</summary>
    public async Task Start()
    {
        // The first answer may only carry a sign-in link. The key from that page goes into the
        // second request, whose answer supplies the token.
        var answer = await AskToStart();
        if (answer.IsNeedLogin)
        {
            Key = await SignIn(answer.LoginUrlInfoList![0].Url!);
            answer = await AskToStart();
        }

        Token = answer.AccessToken;
    }

    public async Task<ConnectionStartResponse> AskToStart()
    {
        var answer = (await Rest.Connection.Start(new() { TerminalKey = Terminal, ClientVersion = "73.5" }, Key))!;
        // The server's terminal key is kept for the next request and for the other REST calls, so
        // asking again continues as the same device.
        Terminal = answer.TerminalKey;
        Rest.TerminalKey = Terminal;
        return answer;
    }

    public static async Task<Ulid> SignIn(string address)
    {
        using var http = new HttpClient();
        var text = await http.GetStringAsync(address);
        // Takes the first quoted value after "key" or "Key" in the page.
        return Ulid.Parse(System.Text.RegularExpressions.Regex.Match(text, "\"[Kk]ey\":\"(.+?)\"").Groups[1].Value);
    }

    public async Task Connect()
    {
        if (connection is not null) await connection.DisposeAsync();
        var builder = new HubConnectionBuilder().WithUrl($"{server.Address}/wssr/api/v1?token={Token}", options =>
        {
            // SignalR allows skipping negotiation only when WebSockets is the sole transport.
            options.SkipNegotiation = true;
            options.Transports = HttpTransportType.WebSockets;
        });
        builder.AddMessagePackProtocol(options => options.SerializerOptions = Wire.Options);
        connection = builder.Build();
        // Registered before the start, so that messages sent right after connecting are heard too.
        // Only the names are kept, not the contents.
        foreach (var message in HubReceiverOperations.All)
            connection.On<byte[]>(message.Name, _ => Heard.Add(message.Name));
        await connection.StartAsync();
        await Hub.CheckWssrConnection();
    }

    public async ValueTask DisposeAsync()
    {
        if (connection is not null) await connection.DisposeAsync();
    }
}
