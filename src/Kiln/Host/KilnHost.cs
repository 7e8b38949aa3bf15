using R3;

namespace Kiln;

/// <summary>
/// The engine, one per process. Create it, then call <see cref="Step"/>: a window does so sixty
/// times a second, a test as often as it likes.
/// </summary>
public sealed partial class KilnHost : IDisposable
{
    static KilnHost? current;

    readonly SynchronizationContext? outerContext = SynchronizationContext.Current;
    double fixedTime;

    public KilnHost()
    {
        if (current != null) throw new InvalidOperationException("There is a host already.");
        current = this;
        Time.Reset();
        MainThread = new();
        SynchronizationContext.SetSynchronizationContext(MainThread);
        Scenes = new(Objects);
        ObservableSystem.RegisterUnhandledExceptionHandler(static e => Log.Error(e));
        JoinDevices();
        JoinInterface();
        JoinDrawing();
    }

    /// <summary>Each part of the engine joins the frame here, implementing its method in its own folder.</summary>
    partial void JoinDevices();

    partial void JoinInterface();

    partial void JoinDrawing();

    public static KilnHost Current => current ?? throw new InvalidOperationException("There is no host.");

    public static bool Exists => current != null;

    internal MainThread MainThread { get; }
    internal ObjectLoop Objects { get; } = new();
    internal WaitLoop Waits { get; } = new();
    internal TweenLoop Tweens { get; } = new();
    internal SceneLoader Scenes { get; }

    /// <summary>The engine's own systems, run at fixed points of the frame.</summary>
    internal FrameSystems Systems { get; } = new();

    /// <param name="draws">False for frames that nobody would see.</param>
    public void Step(double seconds = Time.FrameLength, bool draws = true)
    {
        Time.Advance(seconds);
        Systems.Run(FramePhase.Input);

        Scenes.Serve();
        Objects.RunStarts();
        Scenes.ReportLoaded();
        for (fixedTime += Time.Delta; fixedTime >= Time.FixedStep; fixedTime -= Time.FixedStep) Objects.RunFixedUpdates();

        MainThread.Drain();
        Waits.Step();

        Objects.RunStarts();
        Objects.RunUpdates();
        Tweens.Step(Time.Delta, Time.UnscaledDelta);

        Systems.Run(FramePhase.Animation);
        Objects.RunLateUpdates();

        Systems.Run(FramePhase.Layout);
        if (draws) Systems.Run(FramePhase.Drawing);
        Objects.BuryTheDead();
        Systems.Run(FramePhase.End);
    }

    /// <summary>Notifies all components that the window was minimised or restored.</summary>
    public void Pause(bool paused) => Objects.Pause(paused);

    public void Dispose()
    {
        if (current != this) return;
        foreach (var scene in Scenes.Open.Append(Scenes.Kept).ToArray())
            foreach (var root in scene.Actors.ToArray())
                root.Destroy();
        Objects.BuryTheDead();
        GameRun.Reset();
        Waits.Step();
        Systems.Run(FramePhase.Shutdown);
        SynchronizationContext.SetSynchronizationContext(outerContext);
        current = null;
    }
}
