/*
 * Turns the progress of a tween into an effect. One kind blends a stored start and end and hands
 * the result to a setter; the other passes the progress straight to an action.
 */
namespace Kiln;

/// <summary>Moves one value from where it is to where it should be.</summary>
sealed class ValueTween<T> : Tween
{
    readonly Func<T> get;
    readonly Action<T> set;
    readonly Func<T, T, float, T> blend;
    readonly T to;
    T from;

    public ValueTween(object? target, Func<T> get, Action<T> set, Func<T, T, float, T> blend, T to, double duration) : base(target, duration)
    {
        (this.get, this.set, this.blend, this.to) = (get, set, blend, to);
        from = get();
    }

    /// <summary>
    /// Reads the start again, so the blend begins at the value of this moment, not at the one from
    /// construction.
    /// </summary>
    protected internal override void Capture() => from = get();

    /// <summary>
    /// With LoopKind.Further, finished rounds add up: a float going from 0 to 10 is set to 25 at
    /// share 0.5 after 2 rounds.
    /// </summary>
    protected override void Apply(float share, int finishedRounds) =>
        set(blend(from, to, LoopKind == LoopKind.Further ? share + finishedRounds : share));
}

/// <summary>Calls an action with the eased progress.</summary>
sealed class ActionTween(object? target, double duration, Action<float> apply) : Tween(target, duration)
{
    protected override void Apply(float share, int finishedRounds) => apply(LoopKind == LoopKind.Further ? share + finishedRounds : share);
}
