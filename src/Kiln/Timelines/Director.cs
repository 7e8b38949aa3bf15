namespace Kiln;

/// <summary>What happens at the end of a timeline.</summary>
public enum Wrap
{
    /// <summary>It stops.</summary>
    None,

    /// <summary>It holds its last moment until it is stopped.</summary>
    Hold,
    Loop
}

/// <summary>
/// Plays a timeline after the animators have run, so that it has the last word. Whatever happens inside <see cref="Play"/> and on
/// stopping is drawn in the same frame: one play can follow another without a frame in between.
/// </summary>
public sealed class Director : AnimationDriver
{
    readonly Dictionary<string, object?> bindings = [];
    long begunIn;
    bool hasHeld;

    public Director() => Order = 5;

    public Timeline? Timeline { get; set; }

    public Wrap Wrap { get; set; }

    /// <summary>Where a play begins.</summary>
    public double InitialTime { get; set; }

    /// <summary>The current play, even while it is paused or held.</summary>
    public Take? Take { get; private set; }

    public bool IsPaused { get; private set; }

    public bool IsPlaying => Take != null && !IsPaused;

    /// <summary>Called as a play begins, before anything happens.</summary>
    public Action<Take>? Started { get; set; }

    /// <summary>Called when a play holds at its end.</summary>
    public Action<Take>? Held { get; set; }

    /// <summary>Called when a play and everything in it has ended; a new one may be started in here.</summary>
    public Action<Take>? Stopped { get; set; }

    /// <summary>Sets the object that tracks of this name act on, from the next play on.</summary>
    public void Bind(string track, object? thing) => bindings[track] = thing;

    public object? BoundTo(string track) => bindings.GetValueOrDefault(track);

    /// <summary>Plays from <see cref="InitialTime"/>. A running play ends without calling <see cref="Stopped"/>.</summary>
    public Take Play()
    {
        var timeline = Timeline ?? throw new InvalidOperationException($"{this} has no timeline.");
        Finish();
        var take = Take = new(this, timeline);
        (IsPaused, hasHeld, begunIn) = (false, false, Time.Frame);
        Started?.Invoke(take);
        if (Take == take) take.Open(Math.Clamp(InitialTime, 0, timeline.Length));
        return take;
    }

    /// <summary>The picture stays as it is.</summary>
    public void Pause() => IsPaused = Take != null;

    public void Resume() => IsPaused = false;

    public void Stop()
    {
        if (Finish() is { } ended) Stopped?.Invoke(ended);
    }

    protected override void Animate(float seconds)
    {
        if (!IsPlaying || begunIn == Time.Frame) return;
        var take = Take!;
        var left = take.Advance(hasHeld ? 0 : seconds);
        while (Take == take && take.IsAtEnd)
        {
            if (Wrap != Wrap.Loop || take.Timeline.Length <= 0)
            {
                if (Wrap == Wrap.Hold) Hold(take);
                else Stop();
                return;
            }
            take.EndClips();
            take.Begin(0);
            if (left > 0) left = take.Advance(left);
        }
    }

    protected override void OnDisable() => Stop();

    void Hold(Take take)
    {
        if (hasHeld) return;
        hasHeld = true;
        Held?.Invoke(take);
    }

    Take? Finish()
    {
        if (Take is not { } take) return null;
        (Take, IsPaused) = (null, false);
        take.Close();
        return take;
    }
}
