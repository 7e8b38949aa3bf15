/*
 * Handles a REST call from raw body to written response. Map gives each operation a POST route
 * that leads to Answer, which parses the envelope, checks the signature and only then turns to the
 * OperationRunner. Failures before that point are bare HTTP status codes; outcomes after it are
 * written as a RestResponse with the error code inside.
 */
using System.Security.Cryptography;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Vesk.Server;

/// <summary>What all REST calls have in common: envelope, signature, clock.</summary>
sealed class RestFrame(GameWorld world, OperationRunner runner, Operator operate)
{
    /// <summary>Adds routes for a group of operations.</summary>
    /// <param name="peer">Makes the object that implements them, for one call.</param>
    /// <param name="duringMaintenance">Those that are answered even then.</param>
    public void Map<T>(IEndpointRouteBuilder routes, IReadOnlyList<Operation<T>> operations, Func<Documents, T> peer, params Operation<T>[] duringMaintenance)
        where T : class
    {
        foreach (var operation in operations)
        {
            var alwaysOpen = duringMaintenance.Contains(operation);
            routes.MapPost("/rest" + operation.Name, context => Answer(context, operation, peer, alwaysOpen));
        }
    }

    async Task Answer<T>(HttpContext context, Operation<T> operation, Func<Documents, T> peer, bool alwaysOpen)
        where T : class
    {
        using var body = new MemoryStream();
        try
        {
            await context.Request.Body.CopyToAsync(body, context.RequestAborted);
        }
        catch (BadHttpRequestException e)
        {
            // For example 413, when the body is larger than the server accepts.
            context.Response.StatusCode = e.StatusCode;
            return;
        }

        if (Read(body.ToArray()) is not { } request)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }

        if (!IsSigned(request, operation.Name))
        {
            context.Response.StatusCode = StatusCodes.Status401Unauthorized;
            return;
        }

        // The hash covers the whole body, so a repeat counts as the same request only if every
        // byte matches, tick and signature included.
        var id = new RequestId(request.TerminalKey, Convert.ToHexString(SHA256.HashData(body.ToArray())));
        var outcome = operate.Maintenance is null || alwaysOpen
            ? runner.Run(operation, request.Parameters, id, peer)
            : new(ERROR_CODE.Maintenance, null);
        await Write(context.Response, outcome);
    }

    /// <summary>
    /// Null means that the envelope can't be parsed, which Answer reports as 400.
    /// </summary>
    static RestRequest? Read(byte[] body)
    {
        try
        {
            return ZR1.Deserialize<RestRequest>(body, 0, body.Length);
        }
        catch (WireFormatException)
        {
            return null;
        }
    }

    /// <summary>
    /// The expected signature is computed from the secret, the operation's name and the request's
    /// tick. The comparison's time doesn't depend on where the bytes differ, and signatures of
    /// different lengths are unequal.
    /// </summary>
    bool IsSigned(RestRequest request, string path) =>
        CryptographicOperations.FixedTimeEquals(request.Signature, Signature.ForCall(world.Options.Secret, path, request.RequestTick));

    async Task Write(HttpResponse response, Outcome outcome)
    {
        using var body = new MemoryStream();
        // Serialized to memory first, so that the length is known before the first byte goes out.
        ZR1.Serialize(
            new RestResponse
            {
                Status = outcome.Error == ERROR_CODE.Ok,
                ErrorCode = outcome.Error,
                ErrorMessage = outcome.Error == ERROR_CODE.Ok ? null : outcome.Error.ToString(),
                Result = outcome.Result,
                ResponseTick = world.Options.Clock.GetUtcNow().Ticks,
            },
            body);
        response.ContentLength = body.Length;
        // GetBuffer returns the stream's whole array, which can be longer than what was written,
        // so only the written part is sent.
        await response.Body.WriteAsync(body.GetBuffer().AsMemory(0, (int)body.Length));
    }
}
