using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Vesk.Server;

/// <summary>What clients fetch by a plain address.</summary>
internal static class Pages
{
    public static void Map(IEndpointRouteBuilder routes, GameWorld world)
    {
        routes.MapGet("/web/SignIn", context => SignIn(context, world));
    }

    /// <summary>The client takes the first "key" of the answer for the user's.</summary>
    private static Task SignIn(HttpContext context, GameWorld world)
    {
        var ticket = context.Request.Query["ticket"].ToString();
        if (world.Store.Run(documents => SignInTicket.Redeem(world, documents, ticket)) is { } user)
            return context.Response.WriteAsync($$"""{"key":"{{user}}"}""");
        context.Response.StatusCode = StatusCodes.Status404NotFound;
        return Task.CompletedTask;
    }
}
