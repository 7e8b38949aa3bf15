using System.Numerics;

namespace Kiln;

/// <summary>
/// The bones of a figure: the actors below this one, by name. Several skinned renderers may follow one skeleton, so that
/// clothes move with the body.
/// </summary>
public sealed class Skeleton : Component
{
    readonly Dictionary<string, Transform> bones = [];
    readonly Dictionary<string, Matrix4x4> shapes = [];

    /// <summary>The bone with this name, or null.</summary>
    public Transform? this[string name]
    {
        get
        {
            if (bones.TryGetValue(name, out var known) && known.Actor.IsAlive()) return known;
            if (Search(Actor, name) is not { } found) return null;
            return bones[name] = found.Transform;
        }
    }

    internal int Version { get; private set; }

    /// <summary>Makes the skin around a bone thicker or thinner without moving the bones below it.</summary>
    public void SetShape(string bone, Matrix4x4 shape)
    {
        shapes[bone] = shape;
        Version++;
    }

    internal Matrix4x4? ShapeOf(string bone) => shapes.TryGetValue(bone, out var shape) ? shape : null;

    static Actor? Search(Actor actor, string name)
    {
        if (actor.Name == name) return actor;
        foreach (var child in actor.Children)
            if (Search(child, name) is { } found) return found;
        return null;
    }
}
