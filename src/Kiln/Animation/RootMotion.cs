/*
 * Works out a step's root motion from the clip's time before and after it, so Of must follow the
 * clip's Step. Where the step wraps round a loop, it is split at the clip's ends and the two
 * pieces are chained.
 */
using System.Numerics;

namespace Kiln;

/// <summary>How far a clip moved the figure in one step, relative to where it was.</summary>
readonly record struct RootMotion(Vector3 Move, Quaternion Turn)
{
    public static readonly RootMotion None = new(default, Quaternion.Identity);

    public static RootMotion Of(PlayingClip playing)
    {
        if (playing.Clip.Root is not { } track) return None;
        var (from, to) = (playing.MomentAt(playing.Before), playing.Moment);
        var rounds = playing.RoundAt(playing.Time) - playing.RoundAt(playing.Before);
        var (first, last) = (0f, playing.Clip.Length);
        // In a looping clip of 2 seconds, a step from 1.5 to 2.5 becomes 1.5 to 2, then 0 to 0.5;
        // one direct subtraction would run back through the clip.
        return rounds switch
        {
            0 => Between(track, from, to),
            > 0 => Between(track, from, last).Then(Between(track, first, to)),
            _ => Between(track, from, first).Then(Between(track, last, to))
        };
    }

    public static RootMotion Mix(RootMotion a, RootMotion b, float share) => new(Vector3.Lerp(a.Move, b.Move, share), Quaternion.Lerp(a.Turn, b.Turn, share));

    /// <summary>
    /// The second move is relative to the facing after the first, so it is rotated by the first
    /// turn.
    /// </summary>
    RootMotion Then(RootMotion next) => new(Move + Vector3.Transform(next.Move, Turn), Turn * next.Turn);

    static RootMotion Between(NodeTrack track, float from, float to)
    {
        var back = Quaternion.Inverse(TurnAt(track, from));
        // Undoing the starting turn makes the move relative to the way the figure faced then.
        return new(Vector3.Transform(PlaceAt(track, to) - PlaceAt(track, from), back), back * TurnAt(track, to));
    }

    static Vector3 PlaceAt(NodeTrack track, float time) => track.Positions.Length == 0 ? default : track.Positions.At(time);

    static Quaternion TurnAt(NodeTrack track, float time) => track.Rotations.Length == 0 ? Quaternion.Identity : track.Rotations.At(time);
}
