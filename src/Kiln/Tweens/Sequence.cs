/*
 * Drives its parts from one clock: Apply turns the share of a round into seconds, and Play moves
 * the parts on or back from the time last shown. Tweens added here are skipped by the general
 * tween step and moved by the sequence instead. They stay open between rounds and end when the
 * sequence does.
 */
namespace Kiln;

/// <summary>Tweens, pauses and calls, one after another or side by side.</summary>
public sealed class Sequence : Tween
{
    readonly List<Part> parts = [];
    double shown;
    int round;

    internal Sequence(object? target) : base(target, 0) => Ease(Kiln.Ease.Linear);

    /// <summary>Adds a tween after everything so far. Its start value is read when its turn comes.</summary>
    public Sequence Append(Tween tween) => Insert(Duration, tween);

    public Sequence Insert(double at, Tween tween)
    {
        // The length is read once, here and in the part, so the tween's delay and loops must be
        // set before.
        tween.IsDriven = true;
        parts.Add(new(at, tween, null));
        Duration = Math.Max(Duration, at + tween.FullDuration);
        return this;
    }

    public Sequence AppendInterval(double seconds)
    {
        Duration += seconds;
        return this;
    }

    public Sequence AppendCall(Action action)
    {
        parts.Add(new(Duration, null, action));
        return this;
    }

    protected override void Apply(float share, int finishedRounds)
    {
        // Finishes the old round first, so that parts skipped by a long frame still run: a step
        // from 1.9 to 2.1 in a restarting round of 2 seconds plays to 2, back to 0, then on to
        // 0.1.
        if (finishedRounds > round)
        {
            var wasBackwards = LoopKind == LoopKind.BackAndForth && round % 2 == 1;
            Play(wasBackwards ? 0 : Duration);
            if (LoopKind != LoopKind.BackAndForth) Play(0);
            round = finishedRounds;
        }
        Play(share * Duration);
    }

    protected override void Ended()
    {
        foreach (var part in parts) part.Tween?.EndDriven();
    }

    void Play(double time)
    {
        if (time < shown) PlayBack(time);
        else PlayOn(time);
        shown = time;
    }

    void PlayOn(double time)
    {
        for (var i = 0; i < parts.Count && !IsOver; i++)
        {
            var part = parts[i];
            if (!part.IsDone && part.Start <= time + 1e-9) part.PlayOn(time);
        }
    }

    void PlayBack(double time)
    {
        // In reverse, so that where two tweens change the same value, the one added earlier writes
        // last.
        for (var i = parts.Count - 1; i >= 0; i--)
            if (parts[i].Start <= shown) parts[i].PlayBack(time);
    }

    sealed class Part(double start, Tween? tween, Action? call)
    {
        readonly double end = start + (tween?.FullDuration ?? 0);
        bool hasBegun;

        public double Start => start;
        public Tween? Tween => tween;
        public bool IsDone { get; private set; }

        public void PlayOn(double time)
        {
            // Read just once, so that later rounds start from the same value.
            if (!hasBegun && start > 0) tween?.Capture();
            hasBegun = true;
            tween?.MoveTo(Math.Min(time, end) - start);
            if (time < end - 1e-9) return;
            // Set before the call, which may complete the sequence and so play the parts again
            // from within.
            IsDone = true;
            call?.Invoke();
            tween?.RunCompletions();
        }

        public void PlayBack(double time)
        {
            if (time >= end) return;
            IsDone = false;
            if (hasBegun) tween?.MoveTo(Math.Max(0, time - start));
        }
    }
}
