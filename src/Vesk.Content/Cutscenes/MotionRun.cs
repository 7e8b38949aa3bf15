using System.Numerics;
using Vesk.Content.People;

namespace Vesk.Content.Cutscenes;

/// <summary>The progress of a motion while a role is baked.</summary>
sealed class MotionRun(MotionCue motion, BodyClip clip)
{
    float clipTime = motion.From;
    bool hasBegun;

    public MotionCue Motion => motion;

    public BodyClip Clip => clip;

    public Pose Pose { get; private set; } = new();

    /// <summary>Steps follow the distance covered, so that no foot slides; everything else follows the time.</summary>
    public void Advance(float time, float since, Placement now, Placement before, float size)
    {
        var way = now.Place - before.Place;
        if (clip.Speed != 0) clipTime += hasBegun ? Vector3.Dot(way, now.Forward) / (clip.Speed * size) : 0;
        else if (clip.Sideways != 0) clipTime += hasBegun ? Vector3.Dot(way, now.Right) / (clip.Sideways * size) : 0;
        else clipTime = motion.From + (time - motion.Time) * motion.Rate;
        hasBegun = true;
        Pose = clip.At(Wrapped(clipTime));
    }

    /// <summary>Where the figure is: some motions carry it along, from where it was when they began.</summary>
    public Placement Carry(Keyframes path, Placement onPath)
    {
        if (clip.Speed != 0 || clip.At(clip.Length)["root"] is [0, 0]) return onPath;
        var start = Placement.Of(path.At(motion.Time));
        var from = clip.At(motion.From)["root"];
        var to = Pose["root"];
        return onPath with { Place = start.Place + start.Right * (to[0] - from[0]) + start.Forward * (to[1] - from[1]) };
    }

    float Wrapped(float time)
    {
        if (!clip.Loops) return Math.Clamp(time, 0, clip.Length);
        time %= clip.Length;
        return time < 0 ? time + clip.Length : time;
    }
}
