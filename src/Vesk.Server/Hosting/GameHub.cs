/*
 * Serves the game's realtime calls over SignalR. Connecting enters the token's session and files
 * the connection under its user; disconnecting removes it. In between, Call wraps what Run returns
 * in a response, and Run finds the operation by name and passes it to the OperationRunner with a
 * GameCall made for that one call.
 */
using Microsoft.AspNetCore.SignalR;

namespace Vesk.Server;

/// <summary>
/// The realtime connection. <see cref="Doorkeeper"/> has already checked who connects, and <see cref="SingleMethodProtocol"/>
/// routes all calls here.
/// </summary>
sealed class GameHub(GameWorld world, OperationRunner runner, ConnectedClients clients, Operator operate) : Hub
{
    static readonly Dictionary<string, Operation<IHubMethod>> operations = HubMethodOperations.All.ToDictionary(operation => operation.Name);

    Ulid Token => Doorkeeper.TokenOf(Context.GetHttpContext()!);

    public override Task OnConnectedAsync()
    {
        var token = Token;
        var user = world.Store.Run(documents => Session.Enter(world, documents, token));
        // Kept for OnDisconnectedAsync, which runs on a different hub object but sees the same
        // Context.Items.
        Context.Items[nameof(Session.User)] = user;
        clients.Add(user, Context.ConnectionId);
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        // Remove is true only for the last connection, so a user with two connections departs when
        // the second closes.
        if (Context.Items[nameof(Session.User)] is Ulid user && clients.Remove(user, Context.ConnectionId)) world.Do(user, call => call.Depart());
        return Task.CompletedTask;
    }

    /// <summary>A client's calls run one at a time; the game relies on their order.</summary>
    public WssrResponse Call(string operation, RequestInfo? request)
    {
        var outcome = operate.Maintenance is null ? Run(operation, request ?? new()) : new(ERROR_CODE.Maintenance, null);
        return new()
        {
            Status = outcome.Error == ERROR_CODE.Ok,
            ErrorCode = outcome.Error,
            ErrorMessage = outcome.Error == ERROR_CODE.Ok ? null : outcome.Error.ToString(),
            Result = outcome.Result,
            ResponseTick = world.Options.Clock.GetUtcNow().Ticks,
        };
    }

    Outcome Run(string name, RequestInfo request)
    {
        if (!operations.TryGetValue(name, out var operation)) return new(ERROR_CODE.FatalError, null);
        var token = Token;
        // A call sent again with the same token, count and tick has the same id, and so gets its
        // earlier answer if one was kept.
        var id = new RequestId(token, $"{request.RequestCount}/{request.RequestTick}");
        return runner.Run(operation, request.Parameters, id, documents =>
            documents.Has<Session>(token)
                ? new GameCall(world, documents, documents.Read<Session>(token).User)
                : throw new CallFailure(ERROR_CODE.AccessTokenError));
    }
}
