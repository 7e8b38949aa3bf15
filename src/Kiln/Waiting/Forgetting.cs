namespace Kiln;

public static class Forgetting
{
    /// <summary>For a task that nobody awaits: a failure is logged when it happens, a cancellation never.</summary>
    public static void Forget(this Task task) => _ = Watch(task);

    static async Task Watch(Task task)
    {
        try
        {
            await task.ConfigureAwait(false);
        }
        catch (OperationCanceledException)
        {
            // Nobody wants the result any more.
        }
        catch (Exception e)
        {
            Log.Error(e);
        }
    }
}
