using BenchmarkDotNet.Attributes;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;
using Vesk.Api;
using Vesk.Contract;

namespace Vesk.Benchmarks.Api;

/// <summary>
/// Compares a call as screens make it, with its packing, envelope and pipeline, to the same arguments and answer over the bare
/// library. The aim is a ratio of at most 1.3.
/// </summary>
[MemoryDiagnoser]
public class HubCalls
{
    readonly ZRConnectionManager manager = new();
    EchoServer server = null!;
    HubConnection bare = null!;

    [Params(1, 200)]
    public int Players { get; set; }

    [GlobalSetup]
    public async Task Connect()
    {
        server = await EchoServer.Start(Players);
        Config.WssrServer = server.Address;
        manager.Hub = new(default, new ZRHubReceiver(manager));
        await manager.Hub.StartAsync();

        var builder = new HubConnectionBuilder().WithUrl(server.Address + EchoServer.Path, options =>
        {
            options.Transports = HttpTransportType.WebSockets;
            options.SkipNegotiation = true;
        });
        builder.AddMessagePackProtocol(options => options.SerializerOptions = Wire.Options);
        bare = builder.Build();
        await bare.StartAsync();
    }

    [GlobalCleanup]
    public async Task Disconnect()
    {
        await manager.Hub!.DisposeAsync();
        await bare.DisposeAsync();
        await server.DisposeAsync();
    }

    [Benchmark(Baseline = true)]
    public Task<StadiumDetail?> Library() => bare.InvokeAsync<StadiumDetail?>(nameof(EchoHub.Bare), EchoServer.Stadium);

    [Benchmark]
    public Task<StadiumDetail?> Facade() => manager.GetStadiumDetailData(EchoServer.Stadium);
}
