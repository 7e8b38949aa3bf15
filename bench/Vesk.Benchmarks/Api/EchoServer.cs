/*
 * Runs an in-process SignalR server on loopback that hands out one prepared StadiumDetail, so that
 * a benchmark measures the call and not work on the server. Start builds the answer once and
 * registers it as a singleton; each EchoHub gets that same object injected and returns it either
 * bare or packed into a response.
 */
using System.Net;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.DependencyInjection;
using Vesk.Contract;

namespace Vesk.Benchmarks.Api;

/// <summary>Always gives the same answer, bare or as the game's server wraps it.</summary>
sealed class EchoServer : IAsyncDisposable
{
    public const string Path = "/wssr/api/v1";
    public static readonly Ulid Stadium = Ulid.NewUlid();

    readonly WebApplication application;

    EchoServer(WebApplication application) => this.application = application;

    public string Address => application.Urls.First();

    public static async Task<EchoServer> Start(int players)
    {
        var builder = WebApplication.CreateEmptyBuilder(new());
        // Port 0 lets the system pick a free port, so Address is useful only once StartAsync has
        // bound it.
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton(new StadiumDetail
        {
            StadiumKey = Stadium,
            StadiumPlayerList = [.. Enumerable.Range(1, players).Select(i => new StadiumPlayer { PlayerKey = Ulid.NewUlid(), MasterId = i })]
        });
        builder.Services.AddSignalR().AddMessagePackProtocol(options => options.SerializerOptions = Wire.Options);
        var application = builder.Build();
        application.MapHub<EchoHub>(Path);
        await application.StartAsync();
        return new(application);
    }

    public ValueTask DisposeAsync() => application.DisposeAsync();
}

public sealed class EchoHub(StadiumDetail answer) : Hub
{
    public StadiumDetail Bare(Ulid stadium) => answer;

    /// <summary>
    /// Packs anew on each call, so packing counts towards the measured time; Bare leaves
    /// serialization to the hub protocol.
    /// </summary>
    public WssrResponse GetStadiumDetailData(RequestInfo request) => new() { Result = ResultCodec.Pack(answer) };

    public WssrResponse CheckWssrConnection(RequestInfo request) => WssrResponse.OkResponse;
}
