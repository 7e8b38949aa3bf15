using System.Collections.Concurrent;

namespace Kiln;

/// <summary>The main thread's work queue. Posted work runs in order, before the next updates.</summary>
public sealed class MainThread : SynchronizationContext
{
    readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> queue = [];
    readonly Thread thread = Thread.CurrentThread;

    internal MainThread()
    {
    }

    public static bool IsCurrent => KilnHost.Current.MainThread.thread == Thread.CurrentThread;

    public static void Post(Action work) => KilnHost.Current.MainThread.Post(static state => ((Action)state!)(), work);

    public override void Post(SendOrPostCallback work, object? state) => queue.Enqueue((work, state));

    public override void Send(SendOrPostCallback work, object? state)
    {
        if (thread == Thread.CurrentThread)
        {
            work(state);
            return;
        }
        var sent = new Task(() => work(state));
        Post(_ => sent.RunSynchronously(), null);
        sent.GetAwaiter().GetResult();
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs what was posted before the call; work posted meanwhile waits for the next frame.</summary>
    internal void Drain()
    {
        for (var left = queue.Count; left > 0 && queue.TryDequeue(out var item); left--)
        {
            try
            {
                item.Work(item.State);
            }
            catch (Exception e)
            {
                Log.Error(e);
            }
        }
    }
}
