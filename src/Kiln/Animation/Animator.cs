using System.Numerics;

namespace Kiln;

/// <summary>Animates the nodes below its actor with clips, cross-fading between them.</summary>
public sealed partial class Animator : AnimationDriver
{
    readonly List<AnimationLayer> layers = [];
    readonly List<ClipEvent> events = [];
    PoseMixer? mixer;

    /// <summary>Applies to everything it plays; 0 freezes it.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Whether the root motion of clips moves this actor.</summary>
    public bool AppliesRootMotion { get; set; }

    /// <summary>Called instead of moving the actor, once <see cref="RootPosition"/> and <see cref="RootRotation"/> are computed.</summary>
    public Action? RootMoved { get; set; }

    /// <summary>Where the clips want this actor: its current position plus this frame's root motion.</summary>
    public Vector3 RootPosition { get; private set; }

    public Quaternion RootRotation { get; private set; } = Quaternion.Identity;

    /// <summary>The layer with this number, created on first use.</summary>
    public AnimationLayer Layer(int number)
    {
        while (layers.Count <= number) layers.Add(new());
        return layers[number];
    }

    /// <summary>Plays a clip directly, outside the states. The result lets you change its time and speed.</summary>
    public PlayingClip Play(AnimationClip clip, float fade = 0.2f, int layer = 0) => Layer(layer).Play(clip, fade);

    protected override void Animate(float seconds)
    {
        if (States != null && layers.Count == 0) Enter(States.First, 0, 0);
        mixer ??= new(Actor);
        foreach (var layer in layers)
        {
            layer.Step(seconds * Speed, mixer, events);
            FollowTransitions(layer);
        }
        mixer.Apply();
        if (layers.Count > 0) MoveRoot(layers[0].Root);
        CallEvents();
    }

    void MoveRoot(RootMotion motion)
    {
        RootPosition = Transform.Position + Vector3.Transform(motion.Move * Transform.WorldScale, Transform.Rotation);
        RootRotation = Transform.Rotation * motion.Turn;
        if (RootMoved != null) RootMoved();
        else if (AppliesRootMotion && motion != RootMotion.None) (Transform.Position, Transform.Rotation) = (RootPosition, RootRotation);
    }

    void CallEvents()
    {
        if (events.Count == 0) return;
        var passed = events.ToArray();
        events.Clear();
        foreach (var e in passed) ClipEvents.Call(Actor, e);
    }
}
