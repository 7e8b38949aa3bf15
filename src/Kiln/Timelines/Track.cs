namespace Kiln;

/// <summary>Clips that concern one thing: what is bound to the track's name (<see cref="Director.Bind"/>).</summary>
public record Track(string Name, params Clip[] Clips)
{
    /// <summary>
    /// Whether it changes the take's speed. Frames are then cut where its clips begin and end, so that a slow moment lasts as long as
    /// it should, even one that is shorter than a frame.
    /// </summary>
    public bool SetsPace { get; init; }

    /// <summary>Once a frame, in clips or not, after the acts of its clips.</summary>
    /// <param name="time">The timeline's.</param>
    protected internal virtual void Frame(Take take, object? bound, double time)
    {
    }

    /// <summary>The play ends, after the acts have closed.</summary>
    protected internal virtual void Close(Take take, object? bound)
    {
    }

    /// <summary>How much a clip counts, 0 to 1: all of it while it is on, but for where neighbours overlap.</summary>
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
