namespace Kiln;

/// <summary>Keeps its actor active only during its clips, whatever they do. When the play ends, the actor is as it was before.</summary>
public sealed record Presence(string Name, params Clip[] Clips) : Track(Name, Clips)
{
    bool? before;

    /// <summary>An act for its clips: does nothing.</summary>
    public static Act Shown { get; } = new Nothing();

    protected internal override void Frame(Take take, object? bound, double time)
    {
        if (bound is not Actor actor || !actor.IsAlive()) return;
        before ??= actor.ActiveSelf;
        actor.ActiveSelf = Array.Exists(Clips, clip => take.IsWithin(clip, time));
    }

    protected internal override void Close(Take take, object? bound)
    {
        if (before is { } wasActive && bound is Actor actor && actor.IsAlive()) actor.ActiveSelf = wasActive;
    }

    sealed record Nothing : Act;
}
