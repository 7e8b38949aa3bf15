using System.Runtime.CompilerServices;
using Vesk.Api.Rest;

namespace Vesk.Api;

/// <content>
/// The path of every call. An operation is one line that calls <see cref="Ask"/>. Call them on the main thread; if one fails, it
/// throws and unlocks the game.
/// </content>
public sealed partial class ZRConnectionManager
{
    const int MAX_ZRAPI_CALL_RETRY_COUNT = 5;

    /// <summary>Milliseconds between two tries: each pause is twice as long as the last, up to the longest.</summary>
    const int FirstPause = 100, LongestPause = 10_000;

    /// <summary>Calls over the realtime connection. If there is none yet, the call is retried as after a lost answer.</summary>
    /// <param name="isLock">
    /// Shows that the game is waiting, and blocks input meanwhile. If false, nobody is kept waiting, so an outage is no reason to
    /// give up: the call is repeated until it is answered, or the connection is lost for good.
    /// </param>
    /// <param name="saveKey">The name of the stored answer; if null, a plain success takes its place.</param>
    Task<T?> Ask<T>(Func<IHubMethod, Task<T?>> operation, bool isLock = true, [CallerMemberName] string? saveKey = null)
    {
        var patience = new Patience(isLock, () => Hub is { IsConnected: true });
        var server = HubClient.NewCall(() => Hub, patience.End);
        return Call(() => operation(server), patience, saveKey);
    }

    /// <summary>Calls on behalf of a user who isn't set up yet. The operation receives the server, the terminal's key and the user's.</summary>
    Task<T?> AskTutorial<T>(Func<ITutorial, Ulid, Ulid, Task<T?>> operation, bool isLock = true, [CallerMemberName] string? saveKey = null)
    {
        var patience = new Patience(isLock);
        var server = new TutorialProxy(new Request(patience.End));
        return Call(() => operation(server, UserConfig.TerminalKey, UserConfig.UserKey), patience, saveKey);
    }

    /// <summary>Reports when the user looked at a list, without keeping them waiting.</summary>
    Task<APIResponse?> ReportViewTime(Func<IHubMethod, DateTime, Task<APIResponse?>> operation, [CallerMemberName] string? saveKey = null)
    {
        var now = Time.UtcNow;
        return Ask(hub => operation(hub, now), isLock: false, saveKey);
    }

    Task<T?> Call<T>(Func<Task<T?>> operation, bool isLock = true, [CallerMemberName] string? saveKey = null) =>
        Call(operation, new Patience(isLock), saveKey);

    async Task<T?> Call<T>(Func<Task<T?>> operation, Patience patience, string? saveKey)
    {
        using var overlay = patience.IsNeeded ? CallOverlay.Open() : null;
        if (SystemSetting.IsLocalProcessMode) return LocalProcessManager.Answer<T>(saveKey);
        var answer = await CallUntilAnswered(operation, patience);
        if (SystemSetting.IsLocalSaveMode) LocalProcessManager.Save(saveKey, answer);
        return answer;
    }

    /// <summary>Nobody is kept waiting, and the connection may come back.</summary>
    bool HasTime(Patience patience) => !patience.IsNeeded && status == API_CONNECTION_STATUS.Connected;

    /// <summary>The connection was lost, and is being re-established.</summary>
    public bool IsReconnecting => Hub is { IsReconnecting: true } || status == API_CONNECTION_STATUS._ConnectionStart && connecting is { IsOver: false };

    /// <summary>Whatever the server answers counts, even if it is a failure. The call is repeated only if no answer came.</summary>
    async Task<T?> CallUntilAnswered<T>(Func<Task<T?>> operation, Patience patience)
    {
        // The first start may take a while.
        if (patience.IsNeeded) await Own(Request.EnsureServerRuns());
        using var limit = patience.Begin();
        for (var tries = 1; ; tries++)
        {
            Exception problem;
            try
            {
                var answer = await operation().WaitAsync(patience.End);
                if (IsDestroyed) throw new OperationCanceledException();
                return answer;
            }
            catch (Exception) when (IsDestroyed)
            {
                throw new OperationCanceledException("The game has begun anew.");
            }
            catch (ZRAPIMaintenanceException e)
            {
                problem = e;
                // The user has been told, so whoever awaits the answer is cancelled, like the game.
                if (await FindMaintenance()) throw new OperationCanceledException(e.Message, e);
            }
            catch (Exception e) when (e is not ZRAPIException || e is ZRAPIConnectionError && HasTime(patience))
            {
                problem = e;
                Log.Warn($"A call got no answer: {e.Message}");
                GlobalConnectionErrorEvent?.Invoke(tries);
            }
            if ((patience.IsOver || tries >= MAX_ZRAPI_CALL_RETRY_COUNT) && !HasTime(patience)) throw new ZRAPIConnectionError("リトライ可能な回数を超えました", problem);
            await Own(Task.Delay(TimeSpan.FromMilliseconds(Math.Min(LongestPause, FirstPause << Math.Min(tries - 1, 10))), Time.Clock));
            // Don't waste an attempt on a connection that isn't there.
            if (IsReconnecting) await Until(() => !IsReconnecting || patience.IsOver);
        }
    }
}
