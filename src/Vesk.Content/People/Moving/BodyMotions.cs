using System.Collections.Concurrent;
using Kiln;

namespace Vesk.Content.People;

/// <summary>The motions of all footballers.</summary>
public static class BodyMotions
{
    /// <summary>The name of the number that picks the trick after the juggling loop; 4 ends the juggling.</summary>
    public const string LiftingNext = "LiftingNext";

    static readonly ConcurrentDictionary<string, Lazy<AnimationClip>> clips = new();
    static readonly Lazy<AnimationStates> states = new(Join);

    public static IEnumerable<string> Names => BodyClip.Installed.Keys;

    /// <summary>A clip by its name; null if there is none.</summary>
    public static AnimationClip? Find(string name) =>
        BodyClip.Installed.TryGetValue(name, out var body) ? clips.GetOrAdd(name, _ => new(() => ClipBaker.Bake(body))).Value : null;

    /// <summary>The clips by <see cref="MotionType"/>.</summary>
    public static List<AnimationClip> Usual => [.. Enumerable.Range(0, (int)MotionType.Max).Select(i => Get((MotionType)i == MotionType.Lifting ? "LiftingLoop" : ((MotionType)i).ToString()))];

    /// <summary>The states of a footballer, by name. Poses and tricks return by themselves.</summary>
    public static AnimationStates States => states.Value;

    /// <summary>Poses for a footballer who stands about; each returns by itself.</summary>
    public static IReadOnlyList<string> IdlePoses { get; } = ["FoldArm", "FoldWaist", "StandHip", "StandHipLeft", "StandProud", "StandReady", "StandCrest"];

    static AnimationStates Join()
    {
        var toIdle = new AnimationTransition("Idle") { AtEnd = true };
        var toLoop = new AnimationTransition("LiftingLoop") { AtEnd = true, Fade = 0 };
        return new([
            new("Idle", Get("Idle")),
            new("Walk", Get("Walk")),
            new("Run", Get("Run")),
            new("GutsPause", Get("GutsPause")) { Transitions = [toIdle] },
            new("LiftingStart", Get("LiftingStart")) { Transitions = [toLoop] },
            new("LiftingLoop", Get("LiftingLoop")) { Transitions = [Trick(1, "LiftingTrick1"), Trick(2, "LiftingTrick2"), Trick(3, "LiftingTrick3"), Trick(4, "Idle")] },
            new("LiftingTrick1", Get("LiftingTrick1")) { Transitions = [toLoop] },
            new("LiftingTrick2", Get("LiftingTrick2")) { Transitions = [toLoop] },
            new("LiftingTrick3", Get("LiftingTrick3")) { Transitions = [toLoop] },
            .. IdlePoses.Select(pose => new AnimationState(pose, Get(pose)) { Transitions = [toIdle] })]);

        static AnimationTransition Trick(int number, string to) => new(to) { AtEnd = true, When = (LiftingNext, number), Fade = to == "Idle" ? 0.2f : 0 };
    }

    static AnimationClip Get(string name) => Find(name) ?? throw new InvalidDataException($"The footballer has no motion called \"{name}\".");
}
