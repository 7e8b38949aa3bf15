/*
 * Carries REST calls from the interface proxies to the server. A proxy hands operation and encoded
 * parameters to Call, and Send then signs them in Pack, posts them in Post and throws if the
 * answer reports a failure. Pack and Post can be used singly, to look at a status or send a body
 * again without that check.
 */
using System.Net;

namespace Vesk.Server.Tests;

/// <summary>Sends REST calls the way the game does, once each.</summary>
public sealed class RestCaller(string address, string secret) : IOperationCaller
{
    /// <summary>
    /// One client for all callers, so they share its connections. It is therefore not disposed with
    /// any of them.
    /// </summary>
    static readonly HttpClient http = new();

    /// <summary>
    /// Read anew for each call, so a change holds from the next request on.
    /// </summary>
    public Ulid TerminalKey { get; set; }

    public IConnection Connection => new ConnectionProxy(this);

    public IMasterData MasterData => new MasterDataProxy(this);

    public ITerminal Terminal => new TerminalProxy(this);

    public IOther Other => new OtherProxy(this);

    public ITutorial Tutorial => new TutorialProxy(this);

    public Task Call(string operation, RequestParametersEncoder parameters) => Send(operation, parameters.CompressedBuffer);

    public async Task<T?> Call<T>(string operation, RequestParametersEncoder parameters) =>
        ResultCodec.Unpack<T>((await Send(operation, parameters.CompressedBuffer)).Result);

    /// <summary>A call as it travels.</summary>
    public byte[] Pack(string operation, byte[] parameters)
    {
        // Signature and RequestTick must use the same tick, so it is read once. It comes from the
        // system's clock, not from the test server's.
        var tick = DateTime.UtcNow.Ticks;
        using var body = new MemoryStream();
        ZR1.Serialize(
            new RestRequest
            {
                Signature = Signature.ForCall(secret, operation, tick),
                RequestTick = tick,
                TerminalKey = TerminalKey,
                Parameters = parameters,
            },
            body);
        return body.ToArray();
    }

    public async Task<(HttpStatusCode Status, RestResponse? Answer)> Post(string operation, byte[] body)
    {
        using var content = new ByteArrayContent(body);
        // Nothing is put between the two parts, so the operation has to bring its own leading
        // slash.
        using var response = await http.PostAsync(address + "/rest" + operation, content);
        var answer = await response.Content.ReadAsByteArrayAsync();
        // Only a successful status has an answer to read; with others Answer is null.
        return (response.StatusCode, response.IsSuccessStatusCode ? ZR1.Deserialize<RestResponse>(answer, 0, answer.Length) : null);
    }

    async Task<RestResponse> Send(string operation, byte[] parameters)
    {
        var (status, answer) = await Post(operation, Pack(operation, parameters));
        // Checked first, as Answer is null unless the status is a success.
        Assert.Equal(HttpStatusCode.OK, status);
        answer!.ThrowIfFailed();
        return answer;
    }
}
