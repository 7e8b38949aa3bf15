using System.Net;

namespace Vesk.Api.Rest;

/// <summary>
/// One call over REST. However often it has to be sent, it stays the same call, so that the server carries it out once:
/// <code>new ConnectionProxy(new Request()).GetTermsUrl()</code>
/// </summary>
public sealed class Request : IOperationCaller
{
    const int Attempts = 5;

    readonly long tick = Time.UtcNow.Ticks;

    public Task Call(string operation, RequestParametersEncoder parameters) => Post(operation, parameters.CompressedBuffer);

    public async Task<T?> Call<T>(string operation, RequestParametersEncoder parameters)
    {
        var answer = await Post(operation, parameters.CompressedBuffer).ConfigureAwait(false);
        return ResultCodec.Unpack<T>(answer.Result);
    }

    async Task<RestResponse> Post(string operation, byte[] parameters)
    {
        await ServerRuns().ConfigureAwait(false);
        var answer = await SendUntilAnswered($"{Config.RestServer}/rest{operation}", Pack(operation, parameters)).ConfigureAwait(false)
            ?? throw new ZRAPIException(ERROR_CODE.ResponseDeserializeError, "応答ペイロードがnullでした");
        answer.ThrowIfFailed();
        Config.DelayTick = answer.ResponseTick - Time.UtcNow.Ticks;
        return answer;
    }

    static async Task ServerRuns()
    {
        try
        {
            if (Config.OwnServer is { } server) await server().ConfigureAwait(false);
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

    static async Task<RestResponse?> SendUntilAnswered(string address, byte[] body)
    {
        for (var attempt = 1; ; attempt++)
        {
            try
            {
                return await Send(address, body).ConfigureAwait(false);
            }
            catch (Exception e) when (attempt < Attempts && MayPass(e))
            {
                await Task.Delay(TimeSpan.FromSeconds(attempt - 0.5), Time.Clock).ConfigureAwait(false);
            }
            catch (Exception e) when (e is HttpRequestException or OperationCanceledException)
            {
                throw new ZRAPIConnectionError(e.Message, e);
            }
        }
    }

    /// <summary>No answer in time, or one that makes no sense.</summary>
    static bool MayPass(Exception e) =>
        e is HttpRequestException or OperationCanceledException or (ZRAPIException and not ZRAPIAuthenticationException);

    static async Task<RestResponse?> Send(string address, byte[] body)
    {
        using var content = new ByteArrayContent(body);
        using var response = await Web.Http.PostAsync(address, content).ConfigureAwait(false);
        if (!response.IsSuccessStatusCode) throw Failure(response.StatusCode);
        var answer = await response.Content.ReadAsByteArrayAsync().ConfigureAwait(false);
        try
        {
            return ZR1.Deserialize<RestResponse>(answer, 0, answer.Length);
        }
        catch (WireFormatException e)
        {
            throw new ZRAPIException(ERROR_CODE.ResponseDeserializeError, e.Message, e);
        }
    }

    static ZRAPIException Failure(HttpStatusCode status) => status switch
    {
        HttpStatusCode.Unauthorized => new ZRAPIAuthenticationException("Unauthorized"),
        HttpStatusCode.InternalServerError => new ZRAPIException(ERROR_CODE.ServerError, "InternalServerError"),
        _ => new ZRAPIException(ERROR_CODE.UnknownHttpStatus, $"応答が成功しませんでした{(int)status}")
    };
}
