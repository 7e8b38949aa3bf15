namespace Kiln;

/// <summary>A started asynchronous method. It can be stopped, and awaited through <see cref="Over"/>, which never throws.</summary>
public sealed class Routine
{
    readonly TaskCompletionSource over = new();

    public bool IsStopped { get; private set; }

    public bool IsOver => over.Task.IsCompleted;

    /// <summary>Completes when the method has ended, for whatever reason.</summary>
    public Task Over => over.Task;

    /// <summary>Its waits end before the next updates. Nothing happens inside the call.</summary>
    public void Stop() => IsStopped = true;

    internal async Task Follow(Task task)
    {
        try
        {
            await task;
        }
        catch (OperationCanceledException)
        {
            // The owner ended or somebody stopped it.
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
        over.TrySetResult();
    }
}
