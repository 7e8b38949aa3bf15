namespace Kiln;

/// <summary>A started asynchronous method. It can be stopped, and it can be awaited: that never throws.</summary>
public sealed class Running
{
    readonly TaskCompletionSource over = new();

    public bool IsStopped { get; private set; }

    public bool IsOver => over.Task.IsCompleted;

    /// <summary>Ends when the method has ended, however that happened.</summary>
    public Task Over => over.Task;

    /// <summary>Its waits end at the next step 3. Nothing happens inside the call.</summary>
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
