using Microsoft.AspNetCore.SignalR;

namespace Vesk.Server;

/// <summary>The realtime connection. Who is connected was found out before, see <see cref="Doorkeeper"/>.</summary>
[HubEntry(typeof(IHubMethod))]
internal sealed partial class GameHub(GameWorld world, OperationRunner runner, ConnectedClients clients, Operator operate) : Hub
{
    private Ulid Token => Doorkeeper.TokenOf(Context.GetHttpContext()!);

    public override Task OnConnectedAsync()
    {
        var token = Token;
        var user = world.Store.Run(documents => Session.Enter(world, documents, token));
        Context.Items[nameof(Session.User)] = user;
        clients.Add(user, Context.ConnectionId);
        return Task.CompletedTask;
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        if (Context.Items[nameof(Session.User)] is Ulid user && clients.Remove(user, Context.ConnectionId))
            world.Do(user, call => call.Depart());
        return Task.CompletedTask;
    }

    private partial Task<WssrResponse> Answer(Operation<IHubMethod> operation, RequestInfo request)
    {
        var outcome = operate.Maintenance is null ? Run(operation, request) : new(ERROR_CODE.Maintenance, null);
        return Task.FromResult(new WssrResponse
        {
            Status = outcome.Error == ERROR_CODE.Ok,
            ErrorCode = outcome.Error,
            ErrorMessage = outcome.Error == ERROR_CODE.Ok ? null : outcome.Error.ToString(),
            Result = outcome.Result,
            ResponseTick = world.Options.Clock.GetUtcNow().Ticks,
        });
    }

    private Outcome Run(Operation<IHubMethod> operation, RequestInfo request)
    {
        var token = Token;
        var id = new RequestId(token, $"{request.RequestCount}/{request.RequestTick}");
        return runner.Run<IHubMethod>(operation, request.Parameters, id, documents =>
            documents.Has<Session>(token)
                ? new GameCall(world, documents, documents.Read<Session>(token).User)
                : throw new CallFailure(ERROR_CODE.AccessTokenError));
    }
}
