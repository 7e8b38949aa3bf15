/*
 * Registers a frame provider and a time provider as R3's defaults, both moved on only by Step,
 * after Install has cleared them. Step fires due timers before it runs frame items, so an item
 * that a timer callback registers still runs in the same step. Callbacks run outside the locks
 * that guard registration, and may therefore register more work. Timers count in Time.UnscaledNow,
 * which stands still between frames.
 */
using R3;

namespace Kiln;

/// <summary>Drives R3's frame and time operators by our frames, so that they end on the main thread and follow our clock.</summary>
static class R3Clock
{
    static readonly Frames frames = new();
    static readonly Clock clock = new();

    public static void Install()
    {
        frames.Clear();
        clock.Clear();
        ObservableSystem.DefaultFrameProvider = frames;
        ObservableSystem.DefaultTimeProvider = clock;
        ObservableSystem.RegisterUnhandledExceptionHandler(static e => Log.Error(e));
    }

    public static void Step()
    {
        clock.Step();
        frames.Step();
    }

    sealed class Frames : FrameProvider
    {
        /// <summary>
        /// Touched without a lock, so Step and Clear must not overlap; other threads only reach
        /// newItems.
        /// </summary>
        readonly List<IFrameRunnerWorkItem> items = [];
        readonly List<IFrameRunnerWorkItem> newItems = [];

        public override long GetFrameCount() => Time.Frame;

        public override void Register(IFrameRunnerWorkItem item)
        {
            lock (newItems) newItems.Add(item);
        }

        public void Step()
        {
            lock (newItems)
            {
                items.AddRange(newItems);
                newItems.Clear();
            }
            // MoveNext returns false when an item is finished. Items registered during this pass
            // wait in newItems until the next step, so the list being walked doesn't change.
            items.RemoveAll(static item => !item.MoveNext(Time.Frame));
        }

        public void Clear()
        {
            items.Clear();
            lock (newItems) newItems.Clear();
        }
    }

    /// <summary>Its timers fire in frames; they go on while the game is paused.</summary>
    sealed class Clock : TimeProvider
    {
        readonly List<Timer> timers = [];

        public override DateTimeOffset GetUtcNow() => Time.Clock.GetUtcNow();

        public override long TimestampFrequency => TimeSpan.TicksPerSecond;

        /// <summary>
        /// Ticks, to match TimestampFrequency: 1.5 seconds give 15,000,000.
        /// </summary>
        public override long GetTimestamp() => (long)(Time.UnscaledNow * TimeSpan.TicksPerSecond);

        public override ITimer CreateTimer(TimerCallback callback, object? state, TimeSpan dueTime, TimeSpan period)
        {
            var timer = new Timer(callback, state);
            timer.Change(dueTime, period);
            lock (timers) timers.Add(timer);
            return timer;
        }

        public void Step()
        {
            Timer[] due;
            lock (timers)
            {
                timers.RemoveAll(static timer => timer.IsDisposed);
                if (!timers.Exists(static timer => timer.IsDue)) return;
                // A copy, because callbacks may create timers and so change the list.
                due = [.. timers.Where(static timer => timer.IsDue)];
            }
            foreach (var timer in due) timer.Fire();
        }

        public void Clear()
        {
            lock (timers) timers.Clear();
        }
    }

    sealed class Timer(TimerCallback callback, object? state) : ITimer
    {
        double due = double.PositiveInfinity;
        TimeSpan period;

        public bool IsDisposed { get; private set; }

        /// <summary>
        /// Summed frame lengths can land a hair below the due time; the tolerance saves such a
        /// timer from waiting another frame.
        /// </summary>
        public bool IsDue => !IsDisposed && Time.UnscaledNow >= due - 1e-6;

        public bool Change(TimeSpan dueTime, TimeSpan newPeriod)
        {
            period = newPeriod;
            due = dueTime == Timeout.InfiniteTimeSpan ? double.PositiveInfinity : Time.UnscaledNow + dueTime.TotalSeconds;
            return !IsDisposed;
        }

        public void Fire()
        {
            // Checked again, since an earlier callback of the same step may have disposed or
            // postponed this timer.
            if (!IsDue) return;
            // Set before the callback, so that a Change made inside it holds. An infinite period
            // is negative and so fires once, like zero. Periods missed in a long frame aren't made
            // up.
            due = period > TimeSpan.Zero ? Time.UnscaledNow + period.TotalSeconds : double.PositiveInfinity;
            callback(state);
        }

        public void Dispose() => IsDisposed = true;

        public ValueTask DisposeAsync()
        {
            IsDisposed = true;
            return ValueTask.CompletedTask;
        }
    }
}
