using System.Numerics;

namespace Kiln;

/// <summary>A motion: for each node, by its path below the animated actor, the places and turns over time. Between keys it runs straight.</summary>
public sealed class AnimationClip
{
    public required string Name { get; init; }

    /// <summary>In seconds.</summary>
    public required float Length { get; init; }

    public bool Loops { get; init; }
    public IReadOnlyList<NodeTrack> Tracks { get; init; } = [];

    /// <summary>Values of components that change with the motion.</summary>
    public IReadOnlyList<ValueTrack> Values { get; init; } = [];

    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>How the motion carries the whole figure along, from its place at the beginning.</summary>
    public NodeTrack? Root { get; init; }

    public override string ToString() => Name;
}

/// <summary>Keys of one node; an empty list leaves that part of the node alone. An empty path is the animated actor itself.</summary>
public sealed class NodeTrack
{
    public required string Path { get; init; }
    public Key<Vector3>[] Positions { get; init; } = [];
    public Key<Quaternion>[] Rotations { get; init; } = [];
    public Key<Vector3>[] Scales { get; init; } = [];
}

public readonly record struct Key<T>(float Time, T Value);

/// <summary>Calls a method of this name on the animated actor's components at a moment of the clip, with the text if it takes one.</summary>
public readonly record struct ClipEvent(float Time, string Name, string Text = "");
