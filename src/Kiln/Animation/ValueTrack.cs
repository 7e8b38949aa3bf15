namespace Kiln;

/// <summary>Keys of one value of a component.</summary>
public abstract class ValueTrack
{
    /// <summary>The node that carries the component; empty for the animated actor itself.</summary>
    public required string Path { get; init; }

    public required Keyframe<float>[] Keys { get; init; }

    public static ValueTrack Of<T>(string path, Action<T, float> set, params Keyframe<float>[] keys) where T : class => new Typed<T>(set) { Path = path, Keys = keys };

    /// <summary>Finds the component and returns a setter for the value; null if there is none.</summary>
    internal abstract Action<float>? Bind(Actor node);

    sealed class Typed<T>(Action<T, float> set) : ValueTrack where T : class
    {
        internal override Action<float>? Bind(Actor node) => node.Get<T>() is { } component ? value => set(component, value) : null;
    }
}
