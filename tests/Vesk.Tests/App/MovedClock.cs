namespace Vesk.Tests;

/// <summary>The clock on the wall, or later.</summary>
public sealed class MovedClock : TimeProvider
{
    public TimeSpan Ahead { get; set; }

    /// <summary>How much sooner its timers ring, for tests in which somebody loses patience.</summary>
    public int Haste { get; set; } = 1;

    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + Ahead;

    public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period) =>
        base.CreateTimer(callback, state, dueTime < TimeSpan.Zero ? dueTime : dueTime / Haste, period < TimeSpan.Zero ? period : period / Haste);
}
