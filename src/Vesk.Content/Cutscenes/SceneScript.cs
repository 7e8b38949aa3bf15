using Kiln;
using Vesk.Contract;

namespace Vesk.Content.Cutscenes;

/// <summary>
/// A cut-scene as numbers: metres, seconds and degrees, relative to its pivot. Times are the scene's own;
/// slow motion stretches them on the screen.
/// </summary>
public sealed record SceneScript
{
    public required string Name { get; init; }
    public required double Length { get; init; }

    /// <summary>Whether it is meant for every key of its kind.</summary>
    public bool IsForAll => Name.EndsWith('*');

    /// <summary>The first moment that is shown.</summary>
    public double Start { get; init; }

    /// <summary>Whether it starts over after its end. Others hold their last frame.</summary>
    public bool IsEndless { get; init; }

    /// <summary>What each side's footballers do. The attackers run towards +z, unless the scene is played the other way round.</summary>
    public IReadOnlyList<Role> Offence { get; init; } = [];

    public IReadOnlyList<Role> Defence { get; init; } = [];

    /// <summary>A goalkeeper of its own, not a borrowed one.</summary>
    public Role? Keeper { get; init; }

    /// <summary>The path of a crow: right, up, forwards, its direction, and from 0 (sitting) to 1 (flying).</summary>
    public Keyframes? Crow { get; init; }

    public BallPath? Ball { get; init; }
    public IReadOnlyList<CameraShot> Shots { get; init; } = [];

    /// <summary>Alternatives to the first shot, so that a scene that is often seen doesn't always begin the same way.</summary>
    public IReadOnlyList<CameraShot> Openings { get; init; } = [];

    /// <summary>How fast time runs, where it isn't 1.</summary>
    public IReadOnlyList<TimedValue> Speeds { get; init; } = [];

    public IReadOnlyList<TimedValue> Blurs { get; init; } = [];

    /// <summary>Moments in which the picture turns into an ink drawing.</summary>
    public IReadOnlyList<TimedValue> Inversions { get; init; } = [];

    /// <summary>Speed lines that rush by in place of the stadium.</summary>
    public IReadOnlyList<LinesCue> Lines { get; init; } = [];

    /// <summary>Lines that fly out along the picture's edge.</summary>
    public IReadOnlyList<TimedValue> Rushes { get; init; } = [];

    /// <summary>Who alone is in focus.</summary>
    public IReadOnlyList<FocusCue> Focuses { get; init; } = [];

    public IReadOnlyList<TintCue> Tints { get; init; } = [];

    /// <summary>When the ball spins differently from how it rolls.</summary>
    public IReadOnlyList<SpinCue> Spins { get; init; } = [];

    /// <summary>When the camera shakes, for how long and how far, in metres.</summary>
    public IReadOnlyList<TimedValue> Shakes { get; init; } = [];

    /// <summary>When the goal shakes, and how far.</summary>
    public TimedValue? GoalShake { get; init; }

    /// <summary>When the ball flies into the net, and where: to the side and up.</summary>
    public NetHit? Net { get; init; }

    public IReadOnlyList<Cue> Ghosts { get; init; } = [];
    public IReadOnlyList<EffectCue> Effects { get; init; } = [];
    public IReadOnlyList<Cue> Sounds { get; init; } = [];

    /// <summary>Notices for the code that plays the scene.</summary>
    public IReadOnlyList<Cue> Notices { get; init; } = [];

    /// <summary>Canvases by name.</summary>
    public IReadOnlyList<CanvasCue> Canvases { get; init; } = [];
}

/// <summary>What one footballer does.</summary>
/// <param name="Path">His way across the pitch: right, forwards, and the direction he faces.</param>
/// <param name="Flight">Moves and turns him about his hips; null if he stays on the ground.</param>
public sealed record Role(Keyframes Path, IReadOnlyList<MotionCue> Motions, Keyframes? Flight, IReadOnlyList<Cue> Faces, IReadOnlyList<Cue> Looks);

/// <param name="Clip">The clip's name; a leading minus asks for its mirror image.</param>
/// <param name="From">Where in the clip it begins.</param>
public readonly record struct MotionCue(float Time, string Clip, float Blend = 0.12f, float From = 0, float Rate = 1);

/// <summary>From one cut to the next.</summary>
/// <param name="Follow">Who the eye's position is relative to; null for the pivot.</param>
/// <param name="LookAt">Who the target's position is relative to.</param>
/// <param name="Blend">Seconds of the transition from the shot before; 0 is a cut.</param>
/// <param name="View">Eye, target, lens and roll.</param>
public sealed record CameraShot(double Time, string? Follow, string? LookAt, double Blend, Keyframes View);

public readonly record struct Cue(double Time, string What);

public readonly record struct TimedValue(double From, double To, float Value)
{
    public double Length => To - From;
}

public readonly record struct NetHit(double Time, float X, float Y);

/// <param name="Who">"OFF01", "DEF01" and so on.</param>
public readonly record struct EffectCue(double Time, string Who, string Bone, string Effect);

public readonly record struct CanvasCue(double Time, double Length, string Canvas);

/// <param name="Degrees">Where they fly: 0 to the left, 90 downwards.</param>
/// <param name="Volume">1 hides the stadium.</param>
/// <param name="Distance">Anything nearer than this, in metres, stays as it is.</param>
/// <param name="Range">Metres from there to where they reach their full density.</param>
public readonly record struct LinesCue(double From, double To, POWER_TYPE Color, float Degrees, float Volume = 1, float Distance = 6, float Range = 6)
{
    public double Length => To - From;
}

/// <param name="Range">Metres behind that person to where everything is blurred.</param>
public readonly record struct FocusCue(double From, double To, string Who, float Range = 6)
{
    public double Length => To - From;
}

/// <param name="Color">Light that is added to somebody; its alpha says how much.</param>
public readonly record struct TintCue(double From, double To, string Who, Color Color)
{
    public double Length => To - From;
}

/// <param name="Tilt">How far the axis is tilted about the rolling direction, in half turns: 0.5 makes the ball spin like a top.</param>
/// <param name="Degrees">The rolling direction; 0 is +z.</param>
/// <param name="Speed">Degrees per second.</param>
public readonly record struct SpinCue(double From, double To, float Tilt, float Degrees, float Speed);
