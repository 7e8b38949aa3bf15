using System.Runtime.CompilerServices;

namespace Vesk.Api;

/// <summary>A server call and what follows it, as one expression. New code awaits the call instead.</summary>
public static class TaskPromise
{
    /// <summary>Makes the call at once.</summary>
    public static TaskPromise<T> Create<T>(Func<Task<T>> call) => new(Start(call));

    static async Task<T> Start<T>(Func<Task<T>> call) => await call();
}

/// <summary>Its steps run on the main thread, one after the other. It can be awaited.</summary>
public sealed class TaskPromise<T>
{
    readonly Task<T> outcome;

    internal TaskPromise(Task<T> outcome) => this.outcome = outcome;

    /// <summary>Takes the value, which goes on to the next step also when this one fails.</summary>
    public TaskPromise<T> Done(Action<T> step) => Done(value =>
    {
        step(value);
        return Task.CompletedTask;
    });

    /// <inheritdoc cref="Done(Action{T})"/>
    public TaskPromise<T> Done(Func<T, Task> step) => new(AfterSuccess(step));

    /// <summary>Learns of a failure, which goes on to the next step. One that throws it again opens the error window.</summary>
    public TaskPromise<T> Catch(Func<Exception, Task> step) => new(AfterFailure(step));

    public TaskAwaiter<T> GetAwaiter() => outcome.GetAwaiter();

    async Task<T> AfterSuccess(Func<T, Task> step)
    {
        var value = await outcome;
        await Take("Done", () => step(value));
        return value;
    }

    async Task<T> AfterFailure(Func<Exception, Task> step)
    {
        try
        {
            return await outcome;
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            await Take("Catch", () => step(e));
            throw;
        }
    }

    static Task Take(string name, Func<Task> step) => KilnMainThread.ExecuteMainThread(async () =>
    {
        try
        {
            await step();
        }
        catch (OperationCanceledException)
        {
            // Its screen has gone.
        }
        catch (Exception e)
        {
            Log.Error(e, $"CallAPI#{name} has Exception");
        }
    });
}
