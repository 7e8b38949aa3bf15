/*
 * Runs an operation against the store and turns whatever happens into an Outcome. The public Run
 * opens the transaction, Answer looks inside it for a kept answer to the same request, and the
 * private Run calls the operation on its peer. Refusals and failures leave the transaction as
 * exceptions, and are translated outside it.
 */
using Microsoft.Extensions.Logging;

namespace Vesk.Server;

/// <summary>
/// Carries out clients' operations: each in one transaction and only once per request, with refusals in the answer's record
/// and anything worse as an error.
/// </summary>
sealed class OperationRunner(GameWorld world, ILogger<OperationRunner> log)
{
    /// <param name="peer">Makes the object that implements the operations, for this call alone.</param>
    public Outcome Run<T>(Operation<T> operation, byte[]? parameters, RequestId request, Func<Documents, T> peer)
        where T : class
    {
        try
        {
            if (IsForDevelopers(operation.Name) && !world.Options.DeveloperMode) return new(ERROR_CODE.FatalError, null);
            return new(ERROR_CODE.Ok, world.Store.Run(documents => Answer(operation, parameters, request, documents, peer)));
        }
        catch (Refusal refusal)
        {
            // The same operation runs on a Refuser, which gives a result of the right type, with
            // the reason if it has room for one. No answer was kept, so a repeated request is
            // judged afresh.
            return new(ERROR_CODE.Ok, Run(operation, Refuser.For<T>(refusal.Reason), parameters));
        }
        catch (CallFailure failure)
        {
            return new(failure.Error, null);
        }
        catch (WireFormatException e)
        {
            log.LogWarning("{Operation} came with arguments that can't be read: {Reason}", operation.Name, e.Message);
            return new(ERROR_CODE.FatalError, null);
        }
        catch (Exception e)
        {
            log.LogError(e, "{Operation} failed", operation.Name);
            return new(ERROR_CODE.FatalError, null);
        }
    }

    /// <summary>
    /// Looks only at what follows the last slash, so "/a/TestB" counts and "/test/b" doesn't.
    /// </summary>
    static bool IsForDevelopers(string operation) =>
        operation[(operation.LastIndexOf('/') + 1)..].StartsWith("test", StringComparison.OrdinalIgnoreCase);

    static byte[]? Answer<T>(
        Operation<T> operation, byte[]? parameters, RequestId request, Documents documents, Func<Documents, T> peer)
    {
        if (AnsweredRequests.TryFind(documents, request, out var earlier)) return earlier;
        var result = Run(operation, peer(documents), parameters);
        // A call without edits can simply run again when repeated, so its answer needn't be kept.
        if (documents.HasEdits) AnsweredRequests.Keep(documents, request, result);
        return result;
    }

#pragma warning disable RS0030 // Operations never actually wait, so their tasks are complete on return.
    static byte[]? Run<T>(Operation<T> operation, T peer, byte[]? parameters) =>
        operation.Run(peer, parameters).GetAwaiter().GetResult();
#pragma warning restore RS0030
}
