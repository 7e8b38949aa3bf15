/*
 * Guards the hub's path as middleware: Check takes the token from the query string and looks for a
 * session stored under it.
 */
using Microsoft.AspNetCore.Http;

namespace Vesk.Server;

/// <summary>Lets only clients with a known access token open the realtime connection.</summary>
sealed class Doorkeeper(GameWorld world)
{
    public const string HubPath = "/wssr/api/v1";

    public static Ulid TokenOf(HttpContext context) =>
        UlidText.TryParse(context.Request.Query["token"].ToString(), out var token) ? token : default;

    public Task Check(HttpContext context, RequestDelegate next)
    {
        // The path is tested first, so other requests cost no lookup in the store.
        if (!context.Request.Path.StartsWithSegments(HubPath) || world.Store.Run(documents => documents.Has<Session>(TokenOf(context))))
            return next(context);
        context.Response.StatusCode = StatusCodes.Status401Unauthorized;
        return Task.CompletedTask;
    }
}
