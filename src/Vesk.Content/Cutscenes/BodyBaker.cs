/*
 * Steps through a role's timeline at 30 frames a second and turns his blended motions into key
 * tracks for the node he stands on and for his bones. Bake covers the scene and hands out BakeRest
 * as a lazy step that continues from the state it leaves. Both use BakeFrame, which advances the
 * motions, mixes their poses, and then either plants the feet or lets Falling place a body in the
 * air. The runs and foot locks remember the frame before, so frames have to be baked in rising
 * order.
 */
using System.Numerics;
using Kiln;
using Vesk.Content.People;

namespace Vesk.Content.Cutscenes;

/// <summary>Bakes a role's motions into one, frame by frame: the path sets the pace, feet stay planted, and nothing sinks into the grass.</summary>
sealed class BodyBaker
{
    const float FramesASecond = 30, Breath = 3.2f;

    readonly Role role;
    readonly float length;
    readonly float size;
    readonly MotionRun[] runs;
    readonly FootLock right;
    readonly FootLock left;

    public BodyBaker(Role role, float length, float size)
    {
        (this.role, this.length, this.size) = (role, length, size);
        // The motions have to be sorted by time: BakeFrame and Mix stop at the first one that
        // hasn't begun.
        runs = [.. role.Motions.Select(motion => new MotionRun(motion, FilmClips.Get(motion.Clip)))];
        (right, left) = (new(1, size), new(-1, size));
    }

    public BodyTake Bake()
    {
        // Leaves the clip times and foot places of the last frame behind, from which the lazy rest
        // goes on.
        var (times, ways, frames) = Bake(0, length);
        var way = new NodeTrack { Path = "", Positions = Keys(times, i => ways[i].Place), Rotations = Keys(times, i => Turns.Y(ways[i].Yaw)) };
        return new(
            new() { Name = "Way", Length = length, Tracks = [way] },
            new() { Name = "Body", Length = length, Tracks = [.. Tracks(times, frames)] },
            new(BakeRest),
            [.. runs.Select(run => new Cue(run.Motion.Time, run.Clip.HasClosedHands ? nameof(HandType.Hold) : nameof(HandType.Normal)))]);
    }

    /// <summary>One more cycle of the last motion, on the same feet. If it doesn't loop, he holds his pose and only breathes.</summary>
    AnimationClip? BakeRest()
    {
        // A motion driven by distance would stand still at the path's end, and an unfinished blend
        // would change during the loop, so neither can be repeated.
        if (runs.LastOrDefault() is not { Clip: { Speed: 0, Sideways: 0 } clip } last || last.Motion.Time + last.Motion.Blend > length) return null;
        // The loop has to end in the phase it began in: a 2 s clip at rate 0.5 takes 4 s. A held
        // pose takes one whole breath instead.
        var round = clip.Loops ? clip.Length / last.Motion.Rate : Breath;
        var (times, _, frames) = Bake(length, round);
        return new() { Name = "Rest", Length = round, Loops = true, Tracks = [.. Tracks([.. times.Select(time => time - length)], frames)] };
    }

    (float[] Times, Placement[] Ways, SolvedPose[] Frames) Bake(float from, float seconds)
    {
        // Both ends get a frame, so 1 s gives 31 of them. At least two keep count - 1 from being
        // zero in the division below.
        var count = Math.Max(2, (int)MathF.Round(seconds * FramesASecond) + 1);
        var times = Enumerable.Range(0, count).Select(i => from + seconds * i / (count - 1)).ToArray();
        var (ways, frames) = (new Placement[count], new SolvedPose[count]);
        for (var i = 0; i < count; i++) (ways[i], frames[i]) = BakeFrame(times[i], i == 0 ? 0 : times[i] - times[i - 1]);
        return (times, ways, frames);
    }

    static IEnumerable<NodeTrack> Tracks(float[] times, SolvedPose[] frames)
    {
        var anatomy = Anatomy.Installed;
        yield return new() { Path = "Root", Positions = Keys(times, i => frames[i].Shift), Rotations = Keys(times, i => frames[i].Turns[0]) };
        for (var bone = 1; bone < anatomy.Bones.Count; bone++)
        {
            var number = bone;
            yield return new()
            {
                Path = anatomy.PathOf(bone),
                Positions = anatomy.Bones[bone].Name == "Hips" ? Keys(times, i => anatomy.Bones[number].Place + frames[i].Hips) : [],
                Rotations = Keys(times, i => frames[i].Turns[number])
            };
        }
    }

    (Placement, SolvedPose) BakeFrame(float time, float since)
    {
        // Rows beyond the end only keep him from slowing down before it.
        var before = Placement.Of(role.Path.At(MathF.Min(time - since, length)));
        var onPath = Placement.Of(role.Path.At(MathF.Min(time, length)));
        MotionRun? now = null;
        foreach (var run in runs)
        {
            if (run.Motion.Time > time) break;
            // A looping clip runs on into the rest, while others stop at the scene's end and leave
            // only the breath.
            run.Advance(run.Clip.Loops ? time : MathF.Min(time, length), since, onPath, before, size);
            now = run;
        }
        var placement = now?.Carry(role.Path, onPath) ?? onPath;
        var pose = Mix(time);
        if (time > length && !now!.Clip.Loops) Breathe(pose, MathF.Sin(MathF.Tau * (time - length) / Breath));
        var flight = role.Flight is { } keyframes ? new Flight(keyframes.At(MathF.Min(time, length))) : default;
        var tumble = new Flight(pose["tumble"]);
        if (flight.IsNone && tumble.IsNone)
        {
            // Each foot depends on whether the other one moves.
            right.Stand(pose[Channel.Of("footR")], placement, time, since, left.IsMoving);
            // The left foot comes second, so it already sees a step that the right one began in
            // this frame.
            left.Stand(pose[Channel.Of("footL")], placement, time, since, right.IsMoving);
            return (placement, PoseSolver.Installed.Solve(pose));
        }
        // Forgets the footholds, so that after landing the feet start from where the pose puts
        // them and not from where he took off.
        right.Release();
        left.Release();
        return (placement, Falling.Solve(pose, tumble, flight, size));
    }

    static void Breathe(Pose pose, float lift)
    {
        pose[Channel.Of("hips")][1] += 0.004f * lift;
        pose[Channel.Of("chest")][0] -= 2.5f * lift;
        pose[Channel.Of("head")][0] += 1.5f * lift;
        pose[Channel.Of("clavR")][1] += 2 * lift;
        pose[Channel.Of("clavL")][1] += 2 * lift;
    }

    /// <summary>Blends the numbers of the poses: if the rotations of the bones were blended, two walking legs would cross.</summary>
    Pose Mix(float time)
    {
        // Motions before the last fully blended one no longer count. With starts at 0 and 1 s and
        // a blend of 0.2 s, both are mixed at 1.1 s, but only the second is used from 1.2 s on.
        var first = Math.Max(0, Array.FindLastIndex(runs, run => run.Motion.Time + run.Motion.Blend <= time));
        var pose = runs[first].Pose;
        for (var i = first + 1; i < runs.Length && runs[i].Motion.Time <= time; i++)
        {
            var share = runs[i].Motion.Blend <= 0 ? 1 : Soft.Step(0, runs[i].Motion.Blend, time - runs[i].Motion.Time);
            var (from, to) = (pose, runs[i].Pose);
            pose = new();
            foreach (var channel in Channel.All)
            {
                var mixed = pose[channel];
                for (var n = 0; n < mixed.Length; n++) mixed[n] = from[channel][n] + (to[channel][n] - from[channel][n]) * share;
            }
        }
        return pose;
    }

    /// <summary>Leaves out keys that only repeat their neighbours.</summary>
    static Keyframe<T>[] Keys<T>(float[] times, Func<int, T> valueAt) where T : IEquatable<T>
    {
        var values = times.Select((_, i) => valueAt(i)).ToArray();
        // Both ends of a still stretch stay, or interpolation would drift across it: A A A B keeps
        // the first, third and fourth key. A value that never changes leaves one key.
        return [.. times.Select((time, i) => new Keyframe<T>(time, values[i])).Where((_, i) => i == 0 || !values[i].Equals(values[i - 1]) || i + 1 < values.Length && !values[i].Equals(values[i + 1]))];
    }
}

/// <summary>A place on the pitch and the direction somebody faces there, in degrees.</summary>
readonly record struct Placement(Vector3 Place, float Yaw)
{
    public static Placement Of(float[] row) => new(new(row[0], 0, row[1]), row[2]);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Turns.Y(Yaw));

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Turns.Y(Yaw));
}
