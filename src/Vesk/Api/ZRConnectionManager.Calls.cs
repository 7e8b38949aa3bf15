using System.Runtime.CompilerServices;
using Kiln;
using Vesk.Api.Rest;
using Vesk.Contract;

namespace Vesk.Api;

/// <content>
/// The road of every call: overlay, stored answers, repetition. An operation is one line over <see cref="Ask"/>; a call
/// that fails throws, and its overlay goes.
/// </content>
public sealed partial class ZRConnectionManager
{
    const int MAX_ZRAPI_CALL_RETRY_COUNT = 5;

    /// <summary>Asks over the realtime connection.</summary>
    /// <param name="isLock">Shows that the game waits, and takes no input meanwhile.</param>
    /// <param name="saveKey">Names the stored answer. Null if there is none.</param>
    Task<T?> Ask<T>(Func<IHubMethod, Task<T?>> call, bool isLock = true, [CallerMemberName] string? saveKey = null)
    {
        var server = hub?.NewCall();
        return AskRest(() => call(server ?? throw new InvalidOperationException("There is no realtime connection.")), isLock, saveKey);
    }

    /// <summary>Asks on behalf of a user who is not set up yet: gives the server, the terminal's key and the user's.</summary>
    Task<T?> AskTutorial<T>(Func<ITutorial, Ulid, Ulid, Task<T?>> call, bool isLock = true, [CallerMemberName] string? saveKey = null)
    {
        var server = new TutorialProxy(new Request());
        return AskRest(() => call(server, UserConfig.TerminalKey, UserConfig.UserKey), isLock, saveKey);
    }

    async Task<T?> AskRest<T>(Func<Task<T?>> call, bool isLock = true, [CallerMemberName] string? saveKey = null)
    {
        using var overlay = isLock ? CallOverlay.Open() : null;
        return await RequestForDebugMode(call, saveKey);
    }

    /// <summary>The view of a list is told with the time at which it happened.</summary>
    Task<APIResponse?> TellTime(Func<IHubMethod, DateTime, Task<APIResponse?>> call, [CallerMemberName] string? saveKey = null)
    {
        var now = Time.UtcNow;
        return Ask(hub => call(hub, now), saveKey: saveKey);
    }

    /// <summary>Repeats a call until the server has answered. What the server answers holds, also when it is a failure.</summary>
    async Task<T?> Request<T>(Func<Task<T?>> call)
    {
        Exception? last = null;
        for (var tries = 0; tries < MAX_ZRAPI_CALL_RETRY_COUNT; tries++)
        {
            try
            {
                return await call();
            }
            catch (Exception) when (IsDestroyed)
            {
                throw new OperationCanceledException("The game has begun anew.");
            }
            catch (ZRAPIMaintenanceException e)
            {
                last = e;
                if (await FindMaintenance()) throw;
            }
            catch (Exception e) when (e is not ZRAPIException)
            {
                last = e;
                GlobalConnectionErrorEvent?.Invoke(tries + 1);
                Log.Warn($"A call got no answer ({tries + 1}): {e.Message}");
                await Own(Task.Delay(TimeSpan.FromMilliseconds(100 << tries), Time.Clock));
            }
        }
        throw new ZRAPIConnectionError("リトライ可能な回数を超えました", last);
    }
}
