/*
 * Posts an operation's packed parameters to the REST server and returns the unpacked result or
 * throws. Post waits for the program's own server, packs the body once and hands it to
 * UntilAnswered, which runs Send until an answer can be read or the attempts are used up. Failures
 * that the answer itself reports are thrown after that loop, so they aren't repeated here.
 * SignInLink uses the same loop for a plain GET.
 */
using System.Net;

namespace Vesk.Api.Rest;

/// <summary>
/// One call over REST. However often it is sent, it stays the same call, so the server carries it out only once:
/// <code>new ConnectionProxy(new Request()).GetTermsUrl()</code>
/// </summary>
/// <param name="end">Once cancelled, nothing more is sent.</param>
public sealed class Request(CancellationToken end = default) : IOperationCaller
{
    const int Attempts = 5;

    /// <summary>Longer than the program's own server takes to start on the slowest computer.</summary>
    static readonly TimeSpan longestStart = TimeSpan.FromMinutes(2);

    /// <summary>
    /// Taken once per object, because Pack both signs it and sends it. A new call needs a new
    /// Request: a second one on this object would carry the same tick.
    /// </summary>
    readonly long tick = Time.UtcNow.Ticks;

    public Task Call(string operation, RequestParametersEncoder parameters) => Post(operation, parameters.CompressedBuffer);

    public async Task<T?> Call<T>(string operation, RequestParametersEncoder parameters)
    {
        var answer = await Post(operation, parameters.CompressedBuffer).ConfigureAwait(false);
        return ResultCodec.Unpack<T>(answer.Result);
    }

    async Task<RestResponse> Post(string operation, byte[] parameters)
    {
        await EnsureServerRuns().ConfigureAwait(false);
        // Packed outside the loop, so that each attempt sends the same bytes, tick and signature.
        var (address, body) = ($"{Config.RestServer}/rest{operation}", Pack(operation, parameters));
        var answer = await UntilAnswered(http => Send(http, address, body, end), end).ConfigureAwait(false)
            ?? throw new ZRAPIException(ERROR_CODE.ResponseDeserializeError, "応答ペイロードがnullでした");
        answer.ThrowIfFailed();
        // Positive if the server's clock is ahead: 3 seconds give about 30,000,000 ticks, less the
        // time the answer travelled.
        Config.DelayTick = answer.ResponseTick - Time.UtcNow.Ticks;
        return answer;
    }

    /// <summary>Waits until the program's own server runs, if it has one.</summary>
    internal static async Task EnsureServerRuns()
    {
        try
        {
            // After longestStart only the waiting ends, not the start itself; the TimeoutException
            // leaves as a ZRAPIConnectionError, like a failed start.
            if (Config.OwnServer is { } server) await server().WaitAsync(longestStart, Time.Clock).ConfigureAwait(false);
        }
        catch (Exception e)
        {
            throw new ZRAPIConnectionError(e.Message, e);
        }
    }

    byte[] Pack(string operation, byte[] parameters)
    {
        using var body = new MemoryStream();
        ZR1.Serialize(new RestRequest
        {
            Signature = Signature.ForCall(Config.RestSecret, operation, tick),
            RequestTick = tick,
            TerminalKey = UserConfig.TerminalKey,
            Parameters = parameters
        }, body);
        return body.ToArray();
    }

    /// <summary>Sends a request, repeatedly if no answer comes. The request must be safe to repeat.</summary>
    internal static async Task<T> UntilAnswered<T>(Func<HttpClient, Task<T>> send, CancellationToken end)
    {
        // The pauses last 0.5, 1.5, 2.5 and 3.5 seconds, 8 in all; a fifth failure is thrown.
        for (var attempt = 1; ; attempt++)
        {
            var http = Web.Http;
            try
            {
                return await send(http).ConfigureAwait(false);
            }
            catch (Exception e) when (attempt < Attempts && IsTransient(e) && !end.IsCancellationRequested)
            {
                // A cancellation that didn't come from end is the client's own timeout. The next
                // round reads Web.Http anew.
                if (e is OperationCanceledException) Web.Leave(http);
                await Task.Delay(TimeSpan.FromSeconds(attempt - 0.5), Time.Clock, end).ConfigureAwait(false);
            }
            catch (Exception e) when (e is HttpRequestException or OperationCanceledException && !end.IsCancellationRequested)
            {
                // Reached when the last attempt gets no answer, and at once for an
                // HttpRequestException with a status, such as a 404 from GetStringAsync. A
                // ZRAPIException or a cancellation by end passes unchanged.
                throw new ZRAPIConnectionError(e.Message, e);
            }
        }
    }

    /// <summary>Whether to retry: no answer in time, or a senseless one.</summary>
    static bool IsTransient(Exception e) =>
        e is HttpRequestException { StatusCode: null } or OperationCanceledException or (ZRAPIException and not ZRAPIAuthenticationException);

    static async Task<RestResponse?> Send(HttpClient http, string address, byte[] body, CancellationToken end)
    {
        using var content = new ByteArrayContent(body);
        using var response = await http.PostAsync(address, content, end).ConfigureAwait(false);
        if (!response.IsSuccessStatusCode) throw Failure(response.StatusCode);
        var answer = await response.Content.ReadAsByteArrayAsync(end).ConfigureAwait(false);
        try
        {
            return ZR1.Deserialize<RestResponse>(answer, 0, answer.Length);
        }
        catch (WireFormatException e)
        {
            // As a ZRAPIException, an unreadable answer counts as transient and is requested
            // again.
            throw new ZRAPIException(ERROR_CODE.ResponseDeserializeError, e.Message, e);
        }
    }

    /// <summary>
    /// The exception's type decides about retries: 401 ends the call at once, while 500 or 503 is
    /// tried up to the limit.
    /// </summary>
    static ZRAPIException Failure(HttpStatusCode status) => status switch
    {
        HttpStatusCode.Unauthorized => new ZRAPIAuthenticationException("Unauthorized"),
        HttpStatusCode.InternalServerError => new ZRAPIException(ERROR_CODE.ServerError, "InternalServerError"),
        _ => new ZRAPIException(ERROR_CODE.UnknownHttpStatus, $"応答が成功しませんでした{(int)status}")
    };
}
