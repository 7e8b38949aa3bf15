namespace Kiln;

/// <summary>A movie that is drawn as it plays: a picture for every moment.</summary>
public abstract class MovieClip
{
    public abstract double Seconds { get; }

    /// <summary>Does the slow preparations. Runs once, on another thread, before the first picture.</summary>
    public virtual void Prepare()
    {
    }

    /// <param name="time">From 0 to <see cref="Seconds"/>.</param>
    public abstract Picture At(double time);
}
