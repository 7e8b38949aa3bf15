using System.Numerics;

namespace Kiln;

/// <summary>
/// What a clip does. Override what you need. The object that the track is bound to may be missing, and when a play ends because its
/// director is destroyed, related objects may already be gone.
/// </summary>
public abstract record Act
{
    /// <summary>For tracks that mix (<see cref="MixTrack"/>).</summary>
    public virtual Vector4 Value => default;

    /// <summary>Called when the play begins, even if it never reaches this clip.</summary>
    protected internal virtual void Open(Take take)
    {
    }

    protected internal virtual void Begin(Take take, object? bound)
    {
    }

    /// <summary>Called once a frame while the clip is active, and at least once.</summary>
    /// <param name="time">The act's own.</param>
    protected internal virtual void Frame(Take take, object? bound, double time)
    {
    }

    /// <summary>Only after <see cref="Begin"/>.</summary>
    protected internal virtual void End(Take take, object? bound)
    {
    }

    /// <summary>Called when the play ends, for whatever reason.</summary>
    protected internal virtual void Close(Take take)
    {
    }
}

/// <summary>An act for things of one type; with any other, or none, it does nothing.</summary>
public abstract record Act<T> : Act where T : class
{
    protected virtual void Begin(Take take, T bound)
    {
    }

    protected virtual void Frame(Take take, T bound, double time)
    {
    }

    protected virtual void End(Take take, T bound)
    {
    }

    protected internal sealed override void Begin(Take take, object? bound)
    {
        if (bound is T thing) Begin(take, thing);
    }

    protected internal sealed override void Frame(Take take, object? bound, double time)
    {
        if (bound is T thing) Frame(take, thing, time);
    }

    protected internal sealed override void End(Take take, object? bound)
    {
        if (bound is T thing) End(take, thing);
    }
}
