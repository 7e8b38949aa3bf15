namespace Vesk.Api;

/// <summary>Brings work onto the main thread and tells when it has ended. What fails there fails in the returned task.</summary>
public static class KilnMainThread
{
    public static bool IsMainThread => MainThread.IsCurrent;

    /// <summary>On the main thread it runs inside the call, before anything that was posted earlier.</summary>
    public static Task ExecuteMainThread(Action work) => ExecuteMainThread(AsTask(work));

    /// <inheritdoc cref="ExecuteMainThread(Action)"/>
    public static Task ExecuteMainThread(Func<Task> work) => IsMainThread ? Run(work) : PostMainThread(work);

    /// <summary>Never runs inside the call, but with the next frame at the earliest.</summary>
    public static Task PostMainThread(Action work) => PostMainThread(AsTask(work));

    /// <inheritdoc cref="PostMainThread(Action)"/>
    public static Task PostMainThread(Func<Task> work)
    {
        var started = new TaskCompletionSource<Task>();
        MainThread.Post(() => started.SetResult(Run(work)));
        return started.Task.Unwrap();
    }

    /// <summary>Exceptions thrown before the first await end up in the task, too.</summary>
    static async Task Run(Func<Task> work) => await work();

    static Func<Task> AsTask(Action work) => () =>
    {
        work();
        return Task.CompletedTask;
    };
}
