using System.Numerics;

namespace Kiln;

/// <summary>A motion: for each node, by its path below the animated actor, the places and turns over time.</summary>
public sealed class AnimationClip
{
    public required string Name { get; init; }
    public required float Length { get; init; }
    public bool Loops { get; init; }
    public required IReadOnlyList<NodeTrack> Tracks { get; init; }
    public IReadOnlyList<ClipEvent> Events { get; init; } = [];
}

/// <summary>Keys of one node; an empty list leaves that part of the node alone.</summary>
public sealed class NodeTrack
{
    public required string Path { get; init; }
    public Key<Vector3>[] Positions { get; init; } = [];
    public Key<Quaternion>[] Rotations { get; init; } = [];
    public Key<Vector3>[] Scales { get; init; } = [];
}

public readonly record struct Key<T>(float Time, T Value);

/// <summary>Calls a named method of the animated actor's components at a moment of the clip.</summary>
public readonly record struct ClipEvent(float Time, string Name, string Text = "");
