namespace Kiln;

/// <summary>What comes after the end of a timeline.</summary>
public enum Wrap
{
    /// <summary>It stops.</summary>
    None,

    /// <summary>It stays at its last moment until somebody stops it.</summary>
    Hold,
    Loop
}

/// <summary>
/// Plays a timeline, after the animators, so that it has the last word. What happens inside <see cref="Play"/> and when it stops
/// is drawn in the same frame: one play can follow another without a picture between them.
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

    /// <summary>The present play, also while it is paused or held.</summary>
    public Take? Take { get; private set; }

    public bool IsPaused { get; private set; }

    public bool IsPlaying => Take != null && !IsPaused;

    /// <summary>A play begins; nothing of it has happened yet.</summary>
    public Action<Take>? Started { get; set; }

    /// <summary>One that holds has come to its end.</summary>
    public Action<Take>? Held { get; set; }

    /// <summary>A play is over and everything of it has ended, so another one may begin in here.</summary>
    public Action<Take>? Stopped { get; set; }

    /// <summary>Says what the tracks of a name concern; the next play takes it over.</summary>
    public void Bind(string track, object? thing) => bindings[track] = thing;

    public object? BoundTo(string track) => bindings.GetValueOrDefault(track);

    /// <summary>From the beginning. A play that is still on ends without a word.</summary>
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
