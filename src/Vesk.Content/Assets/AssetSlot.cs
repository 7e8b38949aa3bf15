namespace Vesk.Content;

/// <summary>Holds one asset. Callers that ask for it while it is being made wait for it.</summary>
sealed class AssetSlot(Func<object?> make, bool heavy)
{
    readonly Lock making = new();
    volatile object? kept;
    volatile WeakReference<object>? seen;

    public object? Get()
    {
        if (Peek() is { } made) return made;
        lock (making)
        {
            if (Peek() is { } justMade) return justMade;
            var thing = make();
            if (thing == null) return null;
            if (heavy) seen = new(thing);
            else kept = thing;
            return thing;
        }
    }

    public object? Peek() => kept ?? (seen is { } there && there.TryGetTarget(out var thing) ? thing : null);
}
