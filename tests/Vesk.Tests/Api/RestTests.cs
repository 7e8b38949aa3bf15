/*
 * Drives the REST calls of Connection against an HttpListener that the tests answer by hand. A
 * test starts a call without awaiting it, lets Answer serve one request at a time, and then awaits
 * the outcome. The received bodies show how often and with what the client asked, and the clock
 * notes how long it meant to wait between tries. The constructor sets clock, address and secret,
 * which are static, before any call is made.
 */
using System.Net;
using System.Net.Sockets;
using Kiln;
using Vesk.Api.Rest;
using Vesk.Contract;

namespace Vesk.Tests.Api;

/// <summary>How REST calls are repeated, against a server that answers as it is told.</summary>
public sealed class RestTests : IDisposable
{
    readonly KilnHost host = new();
    readonly HttpListener server = new();
    readonly HurriedClock clock = new();
    readonly List<byte[]> received = [];

    public RestTests()
    {
        // Nobody steps the host here.
        SynchronizationContext.SetSynchronizationContext(null);
        Time.Clock = clock;
        // HttpListener needs a fixed port, so the probe has the system choose a free one and
        // releases it before the server starts.
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Config.RestServer = $"http://{probe.LocalEndpoint}";
        }
        Config.RestSecret = "a secret";
        // HttpListener accepts only prefixes that end in a slash.
        server.Prefixes.Add(Config.RestServer + "/");
        server.Start();
    }

    [Fact]
    public async Task A_call_that_gets_no_sense_is_sent_again_as_it_was()
    {
        var call = Connection.GetTermsUrl();
        foreach (var status in new[] { 500, 404, 503 }) await Answer(status, []);
        // The status is good but the body is no readable answer, which has to count as a failed
        // try too.
        await Answer(200, [1, 2, 3]);
        await Answer(200, Pack(new() { Result = ResultCodec.Pack(new TermsUrlValue { WebServerUrl = "there" }) }));
        Assert.Equal("there", (await call)!.WebServerUrl);
        Assert.All(received, body => Assert.Equal(received[0], body));
        // Five tries have four waits between them, each a second longer than the one before.
        Assert.Equal([0.5, 1.5, 2.5, 3.5], clock.Waits);
    }

    [Fact]
    public async Task After_five_times_it_fails()
    {
        var call = Connection.GetTermsUrl();
        // Exactly five answers: a sixth try would find nobody to answer it.
        for (var i = 0; i < 5; i++) await Answer(500, []);
        Assert.Equal(ERROR_CODE.ServerError, (await Assert.ThrowsAsync<ZRAPIException>(() => call)).APIErrorCode);
    }

    /// <summary>
    /// A refusal can lie in the status alone, as with 401 and Ok, or in the error code of an answer
    /// with status 200.
    /// </summary>
    [Theory]
    [InlineData(401, ERROR_CODE.Ok, typeof(ZRAPIAuthenticationException))]
    [InlineData(200, ERROR_CODE.Maintenance, typeof(ZRAPIMaintenanceException))]
    [InlineData(200, ERROR_CODE.ServerError, typeof(ZRAPIException))]
    public async Task What_the_server_means_is_not_asked_again(int status, ERROR_CODE error, Type expected)
    {
        var call = Connection.GetTermsUrl();
        await Answer(status, Pack(new() { ErrorCode = error }));
        await Assert.ThrowsAsync(expected, () => call);
        Assert.Single(received);
    }

    [Fact]
    public async Task Where_nobody_listens_it_is_a_lost_connection()
    {
        server.Stop();
        await Assert.ThrowsAsync<ZRAPIConnectionError>(Connection.GetTermsUrl);
    }

    [Fact]
    public async Task A_server_of_our_own_that_never_starts_is_a_lost_connection()
    {
        // This task never completes, so only a time limit can end the wait for it.
        Config.OwnServer = () => new TaskCompletionSource().Task;
        await Assert.ThrowsAsync<ZRAPIConnectionError>(Connection.GetTermsUrl);
    }

    public void Dispose()
    {
        // Static, so it would otherwise hold up the calls of later tests.
        Config.OwnServer = null;
        server.Close();
        host.Dispose();
    }

    /// <summary>
    /// Waits for one request, keeps its body and replies, so a test calls it once for each try it
    /// expects.
    /// </summary>
    async Task Answer(int status, byte[] body)
    {
        var context = await server.GetContextAsync();
        using var request = new MemoryStream();
        await context.Request.InputStream.CopyToAsync(request);
        received.Add(request.ToArray());
        context.Response.StatusCode = status;
        context.Response.Close(body, willBlock: true);
    }

    static byte[] Pack(RestResponse answer)
    {
        using var body = new MemoryStream();
        ZR1.Serialize(answer, body);
        return body.ToArray();
    }

    /// <summary>Its waits end at once.</summary>
    sealed class HurriedClock : TimeProvider
    {
        public List<double> Waits { get; } = [];

        /// <summary>
        /// Notes the wait that was asked for but lets the timer fire at once: 1.5 seconds are
        /// listed as 1.5 and take no time.
        /// </summary>
        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            Waits.Add(dueTime.TotalSeconds);
            return base.CreateTimer(callback, state, TimeSpan.Zero, period);
        }
    }
}
