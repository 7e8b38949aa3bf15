namespace Kiln;

/// <summary>A clip being played.</summary>
public sealed class PlayingClip(AnimationClip clip)
{
    bool hasBegun;

    public AnimationClip Clip { get; } = clip;

    /// <summary>In seconds from the clip's start. It keeps counting past the end; a clip that doesn't loop then holds its last pose.</summary>
    public double Time { get; set; }

    /// <summary>Negative plays backwards, 0 holds it still.</summary>
    public float Speed { get; set; } = 1;

    public bool Loops { get; set; } = clip.Loops;

    /// <summary>1 is the end; each further loop adds 1.</summary>
    public double NormalizedTime
    {
        get => Clip.Length <= 0 ? 1 : Time / Clip.Length;
        set => Time = value * Clip.Length;
    }

    public bool IsOver => !Loops && (Speed < 0 ? Time <= 0 : Time >= Clip.Length);

    /// <summary>The time within the clip that is being shown.</summary>
    public float Moment => MomentAt(Time);

    /// <summary>Time before the last step.</summary>
    internal double Before { get; private set; }

    /// <summary>Whether the last step reached the end, or the end of a loop.</summary>
    internal bool HasPassedEnd => Loops ? RoundAt(Before) != RoundAt(Time) : IsOver;

    /// <summary>Advances; the first step only shows the starting pose.</summary>
    internal void Step(float seconds, List<ClipEvent> passed)
    {
        Before = Time;
        if (hasBegun) Time += seconds * Speed;
        if (Clip.Events.Count > 0) AddPassed(passed);
        hasBegun = true;
    }

    internal float MomentAt(double time) => (float)(Loops && Clip.Length > 0 ? time - RoundAt(time) * Clip.Length : Math.Clamp(time, 0, Clip.Length));

    internal double RoundAt(double time) => Loops && Clip.Length > 0 ? Math.Floor(time / Clip.Length) : 0;

    /// <summary>Adds the events after the last step's start, up to and including its end.</summary>
    void AddPassed(List<ClipEvent> passed)
    {
        var (low, high) = Time < Before ? (Time, Before) : (Before, Time);
        var found = new List<(double At, ClipEvent Event)>();
        for (var round = RoundAt(low); round <= RoundAt(high); round++)
            foreach (var e in Clip.Events)
            {
                var at = round * Clip.Length + e.Time;
                if (at >= low && at <= high && (at != Before || !hasBegun)) found.Add((at, e));
            }
        var ordered = Time < Before ? found.OrderByDescending(pair => pair.At) : found.OrderBy(pair => pair.At);
        passed.AddRange(ordered.Select(pair => pair.Event));
    }
}
