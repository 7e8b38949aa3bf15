namespace Kiln;

/// <summary>Clips that act on one object: the one bound to the track's name (<see cref="Director.Bind"/>).</summary>
public record Track(string Name, params Clip[] Clips)
{
    /// <summary>
    /// Whether it changes the take's speed. Frames are then split where its clips begin and end, so that a slow moment lasts as long
    /// as it should, even if it is shorter than a frame.
    /// </summary>
    public bool SetsPace { get; init; }

    /// <summary>Called once a frame, during clips or not, after the acts of its clips.</summary>
    /// <param name="time">The timeline's.</param>
    protected internal virtual void Frame(Take take, object? bound, double time)
    {
    }

    /// <summary>Called when a play ends, after the acts have closed.</summary>
    protected internal virtual void Close(Take take, object? bound)
    {
    }

    /// <summary>A clip's weight, 0 to 1: full while it is active, except where it overlaps its neighbours.</summary>
    protected float WeightOf(Take take, int clip, double time)
    {
        if (!take.IsWithin(Clips[clip], time)) return 0;
        var (start, end) = (Clips[clip].Start, Clips[clip].End);
        var weight = 1.0;
        if (clip > 0 && Clips[clip - 1].End is var before && before > start && time < before) weight = (time - start) / (before - start);
        if (clip + 1 < Clips.Length && Clips[clip + 1].Start is var next && next < end && time > next) weight = Math.Min(weight, (end - time) / (end - next));
        return (float)weight;
    }
}
