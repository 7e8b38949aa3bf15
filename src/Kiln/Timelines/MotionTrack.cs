namespace Kiln;

/// <summary>An animation on a <see cref="MotionTrack"/>.</summary>
public sealed record Motion(AnimationClip Clip) : Act;

/// <summary>
/// Moves the nodes below an actor, or below the actor of a component. Between and after its clips the last pose holds, before them the
/// first. An <see cref="Animator"/> there should be off: both would move the same nodes.
/// </summary>
public sealed record MotionTrack(string Name, params Clip[] Clips) : Track(Name, Clips)
{
    PoseMixer? mixer;

    protected internal override void Frame(Take take, object? bound, double time)
    {
        if ((bound as Actor ?? (bound as Component)?.Actor) is not { } actor || !actor.IsAlive() || Clips.Length == 0) return;
        mixer ??= new(actor);
        var isMoved = false;
        for (var i = 0; i < Clips.Length; i++)
        {
            var weight = WeightOf(take, i, time);
            if (weight <= 0) continue;
            Add(Clips[i], time, weight);
            isMoved = true;
        }
        if (!isMoved) Add(Array.FindLast(Clips, clip => clip.Start <= time) ?? Clips[0], time, 1);
        mixer.Apply();
    }

    void Add(Clip clip, double time, float weight)
    {
        if (clip.Act is not Motion { Clip: var motion }) return;
        var at = (float)(clip.From + Math.Clamp(time - clip.Start, 0, clip.Length));
        if (motion.Loops && motion.Length > 0 && at > motion.Length) at %= motion.Length;
        mixer!.Add(motion, MathF.Min(at, motion.Length), weight);
    }
}
