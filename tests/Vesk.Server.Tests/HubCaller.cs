/*
 * Carries the typed hub calls of the tests over SignalR. Both Call methods wrap their parameters
 * in a fresh request and pass it to Send, which is public so that a test can send one request
 * twice.
 */
using Microsoft.AspNetCore.SignalR.Client;

namespace Vesk.Server.Tests;

/// <summary>Sends calls over the realtime connection the way the game does, once each.</summary>
public sealed class HubCaller(HubConnection connection) : IOperationCaller
{
    public Task Call(string operation, RequestParametersEncoder parameters) => Send(operation, Request(parameters));

    public async Task<T?> Call<T>(string operation, RequestParametersEncoder parameters) =>
        ResultCodec.Unpack<T>((await Send(operation, Request(parameters))).Result);

    public async Task<WssrResponse> Send(string operation, RequestInfo request)
    {
        var answer = await connection.InvokeAsync<WssrResponse>(operation, request);
        // Turns a failure in the answer into an exception, so callers unpack only successful
        // results.
        answer.ThrowIfFailed();
        return answer;
    }

    static RequestInfo Request(RequestParametersEncoder parameters)
    {
        var request = RequestInfo.CreateInfo();
        request.RequestTick = DateTime.UtcNow.Ticks;
        request.Parameters = parameters.CompressedBuffer;
        return request;
    }
}
