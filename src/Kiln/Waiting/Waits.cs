namespace Kiln;

/// <summary>
/// An owner of waits. Except for finished tasks, each takes at least one frame and continues before a frame's updates; when the owner
/// ends, its waits end at that point too, with an <see cref="OperationCanceledException"/>, so that every <c>finally</c> runs.
/// </summary>
public sealed class Waits
{
    static readonly AsyncLocal<Routine?> current = new();

    readonly Component? component;
    readonly List<Routine> runningWhileActive = [];

    public Waits()
    {
    }

    internal Waits(Component component) => this.component = component;

    public bool HasEnded { get; private set; }

    static WaitLoop Loop => KilnHost.Current.Waits;

    public Task NextFrame() => Loop.Add(this, current.Value, new FrameWait());

    /// <summary>Checks once a frame.</summary>
    public Task Until(Func<bool> condition) => Loop.Add(this, current.Value, new ConditionWait(condition));

    /// <summary>Waits in game time.</summary>
    public Task Seconds(double seconds) => Loop.Add(this, current.Value, new TimeWait(Time.Now + seconds, Scaled: true));

    public Task UnscaledSeconds(double seconds) => Loop.Add(this, current.Value, new TimeWait(Time.UnscaledNow + seconds, Scaled: false));

    public Task Own(Task task)
    {
        if (task.IsCompleted && !HasEnded) return task;
        return OwnResult(WithoutResult(task));

        static async Task<bool> WithoutResult(Task task)
        {
            await task;
            return true;
        }
    }

    public Task<T> Own<T>(Task<T> task) => task.IsCompleted && !HasEnded ? task : OwnResult(task);

    /// <summary>Starts an asynchronous method for this owner. Failures are logged; ending with the owner isn't one.</summary>
    public Routine Run(Func<Task> body, bool whileActive = false)
    {
        var running = new Routine();
        if (HasEnded || whileActive && component is { Actor.Active: false }) running.Stop();
        if (whileActive)
        {
            runningWhileActive.RemoveAll(static earlier => earlier.IsOver);
            runningWhileActive.Add(running);
        }
        var outer = current.Value;
        current.Value = running;
        try
        {
            _ = running.Follow(running.IsStopped ? Task.CompletedTask : body());
        }
        catch (Exception e)
        {
            _ = running.Follow(Task.FromException(e));
        }
        finally
        {
            current.Value = outer;
        }
        return running;
    }

    public void End()
    {
        HasEnded = true;
        runningWhileActive.Clear();
    }

    internal void ActorSleeps()
    {
        foreach (var running in runningWhileActive) running.Stop();
        runningWhileActive.Clear();
    }

    Task<T> OwnResult<T>(Task<T> task)
    {
        var running = current.Value;
        var wait = new OwnedWait<T>(() => HasEnded || running is { IsStopped: true });
        _ = wait.Follow(task);
        Loop.Add(this, running, wait);
        return wait.Result;
    }
}
