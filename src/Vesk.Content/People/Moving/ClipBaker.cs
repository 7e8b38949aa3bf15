/*
 * Samples a keyed motion at even steps and turns it into a track for each bone. Bake reads the
 * poses, has Falling.Solve turn each into bone rotations and passes the results through Keys,
 * which thins them out. The root channel stays out of the bone tracks: Way gives it a track of its
 * own.
 */
using System.Numerics;
using Kiln;

namespace Vesk.Content.People;

/// <summary>Turns a motion into a clip that the engine plays on a figure's bones.</summary>
static class ClipBaker
{
    const float FramesASecond = 30;

    public static AnimationClip Bake(BodyClip body)
    {
        // Two samples at least, so that count - 1 is never 0, even for a clip of length 0. Half a
        // second gives 15 + 1.
        var count = Math.Max(2, (int)MathF.Round(body.Length * FramesASecond) + 1);
        var times = Enumerable.Range(0, count).Select(i => body.Length * i / (count - 1)).ToArray();
        var poses = Array.ConvertAll(times, body.At);
        var solved = Array.ConvertAll(poses, Falling.Solve);
        var bones = Anatomy.Installed.Bones;
        return new()
        {
            Name = body.Name,
            Length = body.Length,
            Loops = body.Loops,
            Tracks = [.. Enumerable.Range(0, bones.Count).Select(bone => new NodeTrack
            {
                Path = Anatomy.Installed.PathOf(bone),
                Positions = bone == 0 ? Keys(times, i => solved[i].Shift) : bones[bone].Name == "Hips" ? Keys(times, i => bones[bone].Place + solved[i].Hips) : [],
                Rotations = Keys(times, i => solved[i].Turns[bone])
            })],
            Root = Way(body, times, poses),
            Events = [.. Cues(body)]
        };
    }

    /// <summary>Leaves out keys that only repeat their neighbours.</summary>
    static Keyframe<T>[] Keys<T>(float[] times, Func<int, T> valueAt) where T : IEquatable<T>
    {
        var values = times.Select((_, i) => valueAt(i)).ToArray();
        // A key before a change stays too, so that a still stretch keeps both its ends: of A A A B
        // B, the first, third and fourth remain.
        return [.. times.Select((time, i) => new Keyframe<T>(time, values[i])).Where((_, i) => i == 0 || !values[i].Equals(values[i - 1]) || i + 1 < values.Length && !values[i].Equals(values[i + 1]))];
    }

    static NodeTrack? Way(BodyClip body, float[] times, Pose[] poses)
    {
        // Constant speed needs just two keys: 4 metres a second for 0.5 seconds end at z = 2.
        if (body.Speed != 0 || body.Sideways != 0) return new() { Path = "", Positions = [new(0, default), new(body.Length, new Vector3(body.Sideways, 0, body.Speed) * body.Length)] };
        // The last pose decides: a root that ends at 0, 0 gets no track.
        if (poses[^1]["root"] is [0, 0]) return null;
        return new() { Path = "", Positions = Keys(times, i => new Vector3(poses[i]["root"][0], 0, poses[i]["root"][1])) };
    }

    /// <summary>The calls to <see cref="FaceController"/> and <see cref="HandController"/> during the clip.</summary>
    static IEnumerable<ClipEvent> Cues(BodyClip body)
    {
        yield return new(0, nameof(HandController.ShowHand), body.HasClosedHands ? nameof(HandType.Hold) : nameof(HandType.Normal));
        // A first cue at time 0 takes the place of the normal face.
        if (body.Faces is not [{ Time: 0 }, ..]) yield return new(0, nameof(FaceController.ShowFace), nameof(FaceType.Normal));
        foreach (var face in body.Faces) yield return new(face.Time, nameof(FaceController.ShowFace), face.Name);
    }
}
