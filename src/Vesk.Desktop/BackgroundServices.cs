/*
 * Starts services on the thread pool and keeps each one's name and start task on a stack. Dispose
 * pops them, so the last one started ends first, and blocks on each in turn. A service that failed
 * to start or returned null is passed over without disposal.
 */
using System.Diagnostics;
using Kiln;

namespace Vesk.Desktop;

/// <summary>Services that run alongside the game. They start in the background and end with the program, in reverse order.</summary>
public sealed class BackgroundServices : IDisposable
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    readonly Stack<(string Name, Task<IAsyncDisposable?> Started)> members = [];

    /// <summary>Completes once the service has started. A failure is logged and fails the task.</summary>
    public Task Start(string name, Func<Task<IAsyncDisposable?>> start)
    {
        var started = Task.Run(() => StartNow(name, start));
        members.Push((name, started));
        return started;
    }

    public void Dispose()
    {
        while (members.TryPop(out var member))
            End(member.Name, member.Started);
    }

    static void End(string name, Task<IAsyncDisposable?> started)
    {
        try
        {
            // The 5 seconds cover the rest of a slow start as well as the disposal, and apply to
            // each service: three that hang take 15. Afterwards only the waiting ends, not the
            // disposal.
            if (!Task.Run(() => End(started)).Wait(patience)) Log.Warn($"{name} didn't stop in time.");
        }
        catch (AggregateException e)
        {
            Log.Warn($"{name} didn't stop cleanly: {e.GetBaseException().Message}");
        }
    }

    static async Task<IAsyncDisposable?> StartNow(string name, Func<Task<IAsyncDisposable?>> start)
    {
        var watch = Stopwatch.StartNew();
        try
        {
            var member = await start();
            Log.Info($"{name} started in {watch.ElapsedMilliseconds} ms.");
            return member;
        }
        catch (Exception e)
        {
            Log.Error(e, $"{name} could not start");
            throw;
        }
    }

    static async Task End(Task<IAsyncDisposable?> started)
    {
        // Waits for the start to finish without rethrowing its failure, which StartNow has logged.
        // The cast is needed because Task<T> doesn't support SuppressThrowing.
        await ((Task)started).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        if (started.IsCompletedSuccessfully && started.Result is { } member) await member.DisposeAsync();
    }
}
