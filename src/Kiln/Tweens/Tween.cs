using System.Runtime.CompilerServices;

namespace Kiln;

public enum LoopKind
{
    Restart,
    BackAndForth,

    /// <summary>Each round begins where the last one ended.</summary>
    Further
}

/// <summary>
/// A change over time. It begins by itself at the next tween step, ends silently when its target dies, and never ends
/// inside the call that made it, however short it is.
/// </summary>
public abstract class Tween
{
    readonly List<Action> completions = [];
    Func<float, float> ease = static t => Kiln.Ease.OutQuad.At(t);
    TaskCompletionSource? over;
    int loops = 1;
    double delay;
    double elapsed;
    bool hasStarted;

    protected Tween(object? target, double duration)
    {
        Target = target;
        Duration = Math.Max(0, duration);
        KilnHost.Current.Tweens.Add(this);
    }

    public object? Target { get; }

    /// <summary>Seconds of one round.</summary>
    public double Duration { get; protected set; }

    /// <summary>Seconds of all rounds and the delay.</summary>
    public double FullDuration => loops < 0 ? double.PositiveInfinity : delay + Duration * loops;

    protected LoopKind LoopKind { get; private set; }

    public bool IsOver { get; private set; }
    public bool IsUnscaled { get; private set; }

    /// <summary>Completes when the tween is over, even if it was killed or its target died.</summary>
    public Task Over
    {
        get
        {
            if (IsOver) return Task.CompletedTask;
            return (over ??= new()).Task;
        }
    }

    public TaskAwaiter GetAwaiter() => Over.GetAwaiter();

    public Tween Ease(Ease kind, float amplitude = 0) => Ease(t => kind.At(t, amplitude));

    public Tween Ease(Func<float, float> curve)
    {
        ease = curve;
        return this;
    }

    public Tween Delay(double seconds)
    {
        delay = seconds;
        return this;
    }

    /// <param name="times">Negative means endless.</param>
    public Tween Loop(int times = -1, LoopKind kind = LoopKind.Restart)
    {
        loops = times == 0 ? 1 : times;
        LoopKind = kind;
        return this;
    }

    /// <summary>Keeps running while the game is paused.</summary>
    public Tween Unscaled()
    {
        IsUnscaled = true;
        return this;
    }

    /// <summary>Replaces what happens at the end.</summary>
    public Tween OnComplete(Action? action)
    {
        completions.Clear();
        return AddOnComplete(action);
    }

    public Tween AddOnComplete(Action? action)
    {
        if (action != null) completions.Add(action);
        return this;
    }

    /// <summary>Ends it at once; with <paramref name="complete"/> it takes its end values and runs its completions, then awaiters go on.</summary>
    public void Kill(bool complete = false)
    {
        if (IsOver) return;
        if (complete && TargetLives)
        {
            hasStarted = true;
            Show(loops < 0 ? 1 : loops);
            End(completed: true);
        }
        else End(completed: false);
    }

    /// <summary>Reads the start value again when its turn in a sequence comes.</summary>
    protected internal virtual void Capture()
    {
    }

    protected abstract void Apply(float share, int finishedRounds);

    protected virtual void Ended()
    {
    }

    /// <summary>Set while a sequence drives it.</summary>
    internal bool IsDriven { get; set; }

    bool TargetLives => Target switch
    {
        Component component => !component.IsDestroyed,
        Actor actor => !actor.IsDestroyed,
        Transform transform => !transform.Actor.IsDestroyed,
        _ => true
    };

    internal void Step(double delta)
    {
        if (IsOver || IsDriven) return;
        MoveTo(elapsed + delta);
        if (!IsOver && elapsed >= FullDuration) End(completed: true);
    }

    /// <summary>Shows the state at a time. Ends it without completions if the target has died.</summary>
    internal void MoveTo(double time)
    {
        if (IsOver) return;
        if (!TargetLives)
        {
            End(completed: false);
            return;
        }
        elapsed = time;
        var played = time - delay;
        if (played < 0 && !hasStarted) return;
        played = Math.Max(0, played);
        hasStarted = true;
        var rounds = Duration <= 0 ? loops < 0 ? 1 : loops : played / Duration;
        Show(loops < 0 ? rounds : Math.Min(rounds, loops));
    }

    /// <summary>The sequence that drives it is over.</summary>
    internal void EndDriven()
    {
        if (!IsOver) End(completed: false);
    }

    internal void RunCompletions()
    {
        foreach (var action in completions.ToArray()) action();
    }

    void Show(double rounds)
    {
        var full = (int)rounds;
        var share = (float)(rounds - full);
        if (share == 0 && full > 0)
        {
            full--;
            share = 1;
        }
        if (LoopKind == LoopKind.BackAndForth && full % 2 == 1) share = 1 - share;
        Apply(ease(share), full);
    }

    void End(bool completed)
    {
        IsOver = true;
        Ended();
        if (completed) RunCompletions();
        over?.TrySetResult();
    }
}
