using System.Diagnostics;

namespace Vesk.Content;

/// <summary>
/// Starts with the latest requests: a user scrolling through a long list wants to see the entries on the screen, not all those already
/// passed. Tasks queued together, such as those of one screen, keep their order.
/// </summary>
/// <param name="most">How many tasks run at a time.</param>
sealed class LatestFirst(int most) : TaskScheduler
{
    static readonly TimeSpan together = TimeSpan.FromMilliseconds(50);

    readonly Stack<(long BegunAt, Queue<Task> Tasks)> waiting = [];
    int workers;

    public override int MaximumConcurrencyLevel => most;

    protected override void QueueTask(Task task)
    {
        lock (waiting)
        {
            if (!waiting.TryPeek(out var latest) || Stopwatch.GetElapsedTime(latest.BegunAt) > together) waiting.Push(latest = (Stopwatch.GetTimestamp(), []));
            latest.Tasks.Enqueue(task);
            if (workers == most) return;
            workers++;
        }
        ThreadPool.UnsafeQueueUserWorkItem(static scheduler => scheduler.Work(), this, preferLocal: false);
    }

    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) => false;

    protected override IEnumerable<Task> GetScheduledTasks()
    {
        lock (waiting) return [.. waiting.SelectMany(batch => batch.Tasks)];
    }

    void Work()
    {
        while (Next() is { } task) TryExecuteTask(task);
    }

    Task? Next()
    {
        lock (waiting)
        {
            while (waiting.TryPeek(out var latest))
            {
                if (latest.Tasks.TryDequeue(out var task)) return task;
                waiting.Pop();
            }
            workers--;
            return null;
        }
    }
}
