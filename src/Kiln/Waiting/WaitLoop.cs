/*
 * Holds the waits that code awaits through Waits until each is over. Add lists a wait and hands
 * out its task; Step cancels those whose owner has ended or whose routine was stopped, and checks
 * the others. A PolledWait is completed by its own check, an OwnedWait by Follow when the foreign
 * task ends: it is listed only so that Step can cancel it.
 */
namespace Kiln;

/// <summary>All open waits, in the order in which they began.</summary>
sealed class WaitLoop
{
    readonly List<Entry> entries = [];

    public Task Add(Waits owner, Routine? running, Wait wait)
    {
        if (owner.HasEnded || running is { IsStopped: true })
        {
            wait.Cancel();
            return wait.Task;
        }
        entries.Add(new(owner, running, wait, Time.Frame));
        return wait.Task;
    }

    public void Step()
    {
        // Ending a wait can run the awaiting code at once, which may add waits. The fixed count
        // leaves those for a later step, and indexing, unlike foreach, survives the growth.
        var count = entries.Count;
        for (var i = 0; i < count; i++)
        {
            var (owner, running, wait, since) = entries[i];
            // A wait begun in frame 10 is first checked in frame 11, but cancelling doesn't depend
            // on its age.
            if (owner.HasEnded || running is { IsStopped: true }) wait.Cancel();
            else if (since < Time.Frame) wait.Check();
        }
        entries.RemoveAll(static entry => entry.Wait.Task.IsCompleted);
    }

    readonly record struct Entry(Waits Owner, Routine? Running, Wait Wait, long Since);
}

abstract class Wait
{
    public abstract Task Task { get; }
    public abstract void Cancel();

    /// <summary>Ends the wait if it is over.</summary>
    public abstract void Check();
}

abstract class PolledWait : Wait
{
    readonly TaskCompletionSource source = new();

    public override Task Task => source.Task;

    public override void Cancel() => source.TrySetCanceled();

    public override void Check()
    {
        try
        {
            if (!source.Task.IsCompleted && IsOver()) source.TrySetResult();
        }
        catch (Exception e)
        {
            source.TrySetException(e);
        }
    }

    protected abstract bool IsOver();
}

sealed class FrameWait : PolledWait
{
    protected override bool IsOver() => true;
}

sealed class ConditionWait(Func<bool> condition) : PolledWait
{
    protected override bool IsOver() => condition();
}

sealed class TimeWait(double Due, bool Scaled) : PolledWait
{
    /// <summary>
    /// Due is a sum of doubles, so the tolerance absorbs rounding: with Due at 2, a clock at
    /// 1.9999995 is enough.
    /// </summary>
    protected override bool IsOver() => (Scaled ? Time.Now : Time.UnscaledNow) >= Due - 1e-6;
}

/// <summary>Someone else's task, awaited while the owner lives. A result that arrives after the owner has ended is ignored.</summary>
sealed class OwnedWait<T>(Func<bool> isOver) : Wait
{
    readonly TaskCompletionSource<T> source = new();

    public Task<T> Result => source.Task;

    public override Task Task => source.Task;

    public override void Cancel() => source.TrySetCanceled();

    public override void Check()
    {
    }

    public async Task Follow(Task<T> task)
    {
        try
        {
            var result = await task;
            // Between the owner's end and the next step the source is still open: a result
            // arriving then is dropped, and Step cancels the wait.
            if (!isOver()) source.TrySetResult(result);
        }
        catch (OperationCanceledException)
        {
            source.TrySetCanceled();
        }
        catch (Exception e)
        {
            if (isOver() || !source.TrySetException(e)) Log.Info($"Failed after its owner had ended: {e.Message}");
        }
    }
}
