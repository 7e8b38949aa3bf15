/*
 * Checks what the realtime hub promises for calls in general: repeated requests, unreadable
 * arguments, Test operations without developer mode, and an answer from each other operation.
 * Where the request itself matters, a test builds a RequestInfo and sends it through
 * player.Caller; otherwise it uses the typed player.Hub.
 */
namespace Vesk.Server.Tests.Hosting;

public class HubTests
{
    [Fact]
    public async Task A_repeated_request_gets_the_first_answer_also_after_a_restart()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();
        // Changing the name uses up this one item. A repeated request that was carried out again
        // would therefore be refused, which is what tells a remembered answer from a second
        // change.
        server.World.Do(player.Key, call => call.GiveItem(30003, 1));
        var arguments = new RequestParametersEncoder { ParameterCount = 1 };
        arguments.AddParameter("Twice");
        var request = new RequestInfo { RequestCount = 7, RequestTick = 5, Parameters = arguments.CompressedBuffer };

        var first = await player.Caller.Send("ChangeUserName", request);
        await server.Restart();
        await player.Connect();
        var second = await player.Caller.Send("ChangeUserName", request);

        Assert.True(ResultCodec.Unpack<UserChangeNameResponse>(first.Result)!.Ok);
        Assert.Equal(first.Result, second.Result);
        // With count 8 the same arguments are a new request, which now finds no item left.
        request.RequestCount++;
        var third = await player.Caller.Send("ChangeUserName", request);
        Assert.Equal(ERROR_CODE.UserItemItemIsNotEnough, ResultCodec.Unpack<UserChangeNameResponse>(third.Result)!.ErrorCode);
    }

    [Fact]
    public async Task Unreadable_arguments_fail_the_call_and_not_the_connection()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();

        var failure = await Assert.ThrowsAnyAsync<ZRAPIException>(() =>
            player.Caller.Send("ChangeUserName", new RequestInfo { RequestCount = 1, Parameters = [1, 2, 3] }));

        Assert.Equal(ERROR_CODE.FatalError, failure.APIErrorCode);
        // Goes over the same connection as the failed call, so it succeeds only if that is still
        // open.
        await player.Hub.CheckWssrConnection();
    }

    [Fact]
    public async Task Test_operations_answer_developers_only()
    {
        await using var server = await TestServer.Start(options => options with { DeveloperMode = false });
        var player = await server.Join();

        await Assert.ThrowsAsync<ZRAPIFatalException>(() => player.Hub.TestSetFreeCoin(player.Key, 1_000_000));
        // The same refusal must hold over REST, which is a way of its own to the Test operations.
        await Assert.ThrowsAsync<ZRAPIFatalException>(() => player.Rest.Other.TestUserResetSetup(player.Key));
    }

    /// <summary>Every operation answers something that the client can read, whatever the state it meets.</summary>
    [Fact]
    public async Task All_operations_answer()
    {
        await using var server = await TestServer.Start();
        var player = await server.Join();

        // All calls use one player, so each meets the state that those before it left behind.
        foreach (var method in typeof(IHubMethod).GetMethods().Where(method => !method.Name.StartsWith("Test", StringComparison.Ordinal)))
        {
            var empty = method.GetParameters().Select(parameter => Empty(parameter.ParameterType)).ToArray();
            await (Task)method.Invoke(player.Hub, empty)!;
            // The second round passes null for strings, arrays and objects. Values stay as they
            // are, since they cannot be null.
            await (Task)method.Invoke(player.Hub, [.. empty.Select(argument => argument is ValueType ? argument : null)])!;
        }
    }

    /// <summary>
    /// Strings and arrays have no constructor without parameters, so CreateInstance would throw for
    /// them. An operation with another kind of array needs its own case here.
    /// </summary>
    static object? Empty(Type type) =>
        type == typeof(string) ? "" : type == typeof(byte[]) ? Array.Empty<byte>() : Activator.CreateInstance(type);
}
