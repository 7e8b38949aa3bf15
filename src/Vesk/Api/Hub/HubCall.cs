using Microsoft.AspNetCore.SignalR.Client;

namespace Vesk.Api;

/// <summary>One call over the hub. It keeps its number however often it is sent, so the server carries it out only once.</summary>
sealed class HubCall(Func<HubConnection> connection, CancellationToken end) : IOperationCaller
{
    /// <summary>No call takes the server this long: the answer must have been lost, so it is requested again.</summary>
    static readonly TimeSpan longestAnswer = TimeSpan.FromSeconds(30);

    RequestInfo? request;

    public Task Call(string operation, RequestParametersEncoder parameters) => Send(operation, parameters);

    public async Task<T?> Call<T>(string operation, RequestParametersEncoder parameters) =>
        ResultCodec.Unpack<T>((await Send(operation, parameters).ConfigureAwait(false)).Result);

    async Task<WssrResponse> Send(string operation, RequestParametersEncoder parameters)
    {
        var present = connection();
        request ??= NewRequest();
        request.Parameters = parameters.CompressedBuffer;
        using var longest = new CancellationTokenSource(longestAnswer, Time.Clock);
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(longest.Token, end);
        var answer = await present.InvokeAsync<WssrResponse>(operation, request, limit.Token).ConfigureAwait(false);
        answer.ThrowIfFailed();
        Config.DelayTick = answer.ResponseTick - Time.UtcNow.Ticks;
        return answer;
    }

    static RequestInfo NewRequest()
    {
        var request = RequestInfo.CreateInfo();
        request.RequestTick = Time.UtcNow.Ticks;
        return request;
    }
}
