namespace Kiln;

/// <summary>
/// Poses the nodes below an actor from one or more clips, for animators and timelines. Each frame, <see cref="Add"/>
/// what is playing, then <see cref="Apply"/>.
/// </summary>
public sealed class PoseMixer(Actor root)
{
    readonly List<PoseNode> nodes = [];
    readonly Dictionary<string, PoseNode?> nodesByPath = [];
    readonly Dictionary<AnimationClip, BoundClip> clips = [];
    float total;
    bool hasBegun;

    /// <summary>Adds a clip at a given time. Clips added together are averaged by weight; for component values the last one wins.</summary>
    public void Add(AnimationClip clip, float time, float weight = 1)
    {
        if (weight <= 0) return;
        Begin();
        total += weight;
        if (!clips.TryGetValue(clip, out var bound)) clips[clip] = bound = Bind(clip);
        foreach (var (track, node) in bound.Nodes) node.Add(track, time, weight);
        foreach (var (track, set) in bound.Values) set(track.Keys.At(time));
    }

    /// <summary>Blends what was added since the last call over the earlier layers, where the mask allows it.</summary>
    public void EndLayer(float weight = 1, AnimationMask? mask = null)
    {
        if (total <= 0) return;
        foreach (var node in nodes) node.EndLayer(mask == null || mask.Includes(node.Path) ? weight / total : 0);
        total = 0;
    }

    /// <summary>Moves the nodes. Nodes that only earlier clips moved return to where they were before.</summary>
    public void Apply()
    {
        if (!hasBegun) return;
        EndLayer();
        foreach (var node in nodes) node.Apply();
        hasBegun = false;
    }

    void Begin()
    {
        if (hasBegun) return;
        hasBegun = true;
        foreach (var node in nodes) node.Begin();
    }

    BoundClip Bind(AnimationClip clip)
    {
        var bound = new BoundClip([], []);
        foreach (var track in clip.Tracks)
            if (NodeOf(track.Path) is { } node) bound.Nodes.Add((track, node));
        foreach (var track in clip.Values)
            if (Find(track.Path) is { } actor && track.Bind(actor) is { } set) bound.Values.Add((track, set));
        return bound;
    }

    PoseNode? NodeOf(string path)
    {
        if (nodesByPath.TryGetValue(path, out var node)) return node;
        if (Find(path) is { } actor) nodes.Add(node = new(path, actor.Transform));
        return nodesByPath[path] = node;
    }

    Actor? Find(string path) => path == "" ? root : root.Find(path);

    readonly record struct BoundClip(List<(NodeTrack, PoseNode)> Nodes, List<(ValueTrack, Action<float>)> Values);
}
