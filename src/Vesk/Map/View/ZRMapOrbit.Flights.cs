using System.Numerics;

namespace Vesk.Map;

/// <content>
/// Flights to things on the map. They aim at an actor, which may move meanwhile. A change of mode ends a flight and completes its
/// task.
/// </content>
sealed partial class ZRMapOrbit
{
    Flight? flight;

    public bool IsFlying => flight is { Over.Task.IsCompleted: false };

    /// <summary>Flies close to something and stays there until the mode changes.</summary>
    public Task FocusIn(Actor target)
    {
        var start = Now;
        return Begin(1, seconds => Pose.Lerp(start, CloseTo(target, start, 15), seconds * 2));
    }

    /// <summary>Back to the user.</summary>
    public async Task FocusOut()
    {
        var start = Now;
        await Begin(0.6f, seconds => Pose.Lerp(start, UsualPose(), seconds / 0.6f));
        SetOrbitMode();
    }

    /// <summary>Shows a stadium for some seconds and comes back.</summary>
    public async Task StadiumFocus(Actor target)
    {
        var start = Now;
        await Begin(5, seconds =>
        {
            // The middle of the screen, above the buttons.
            var there = CloseTo(target, start.LookingAt(target.Transform.Position + new Vector3(0, 20, 0)), 20);
            return seconds < 4 ? Pose.Lerp(start, there, seconds) : Pose.Lerp(there, UsualPose(), seconds - 4);
        });
        SetOrbitMode();
    }

    Pose Now => new(Transform.Position, Transform.Rotation);

    static Pose CloseTo(Actor target, Pose view, float height) =>
        view with { Position = target.Transform.Position + new Vector3(0, height, 0) - view.Forward * Nearest };

    Task Begin(float seconds, Func<float, Pose> way)
    {
        EndFlight();
        flight = new(seconds, way);
        return flight.Over.Task;
    }

    Pose Fly()
    {
        var now = flight!;
        now.Elapsed += Time.Delta;
        var pose = now.Way(MathF.Min(now.Elapsed, now.Seconds));
        if (now.Elapsed >= now.Seconds) now.Over.TrySetResult();
        return pose;
    }

    void EndFlight()
    {
        var last = flight;
        flight = null;
        last?.Over.TrySetResult();
    }

    protected override void OnDestroy() => EndFlight();

    sealed record Flight(float Seconds, Func<float, Pose> Way)
    {
        public float Elapsed { get; set; }
        public TaskCompletionSource Over { get; } = new();
    }
}
