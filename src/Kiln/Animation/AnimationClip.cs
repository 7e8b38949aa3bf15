using System.Numerics;

namespace Kiln;

/// <summary>An animation: keyed positions, rotations and scales of nodes, by their path below the animated actor. Interpolation is linear.</summary>
public sealed class AnimationClip
{
    public required string Name { get; init; }

    /// <summary>In seconds.</summary>
    public required float Length { get; init; }

    public bool Loops { get; init; }
    public IReadOnlyList<NodeTrack> Tracks { get; init; } = [];

    /// <summary>Component values that are animated along with the nodes.</summary>
    public IReadOnlyList<ValueTrack> Values { get; init; } = [];

    public IReadOnlyList<ClipEvent> Events { get; init; } = [];

    /// <summary>Root motion: how the clip moves the whole figure, relative to where it starts.</summary>
    public NodeTrack? Root { get; init; }

    public override string ToString() => Name;
}

/// <summary>Keys of one node; an empty list leaves that part of the node alone. An empty path is the animated actor itself.</summary>
public sealed class NodeTrack
{
    public required string Path { get; init; }
    public Keyframe<Vector3>[] Positions { get; init; } = [];
    public Keyframe<Quaternion>[] Rotations { get; init; } = [];
    public Keyframe<Vector3>[] Scales { get; init; } = [];
}

public readonly record struct Keyframe<T>(float Time, T Value);

/// <summary>Calls the method of this name on the first of the animated actor's components that has it, passing the text if it takes one.</summary>
public readonly record struct ClipEvent(float Time, string Name, string Text = "");
