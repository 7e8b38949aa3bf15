namespace Kiln;

public sealed partial class Animator
{
    readonly Dictionary<int, int> numbers = [];

    /// <summary>The states it can be in.</summary>
    public AnimationStates? States { get; set; }

    /// <summary>Clips that replace those of the states, keyed by the name of the replaced clip.</summary>
    public Dictionary<string, AnimationClip> Overrides { get; } = [];

    /// <summary>The state of a layer, or null.</summary>
    public AnimationState? State(int layer = 0) => layer < layers.Count ? layers[layer].State : null;

    /// <summary>Enters a state, this fraction of the way into its clip.</summary>
    public void Play(string state, int layer = 0, float normalizedTime = 0) => Go(AnimationState.HashOf(state), state, 0, layer, normalizedTime);

    public void Play(int stateHash, int layer = 0, float normalizedTime = 0) => Go(stateHash, null, 0, layer, normalizedTime);

    public void CrossFade(string state, float seconds, int layer = 0) => Go(AnimationState.HashOf(state), state, seconds, layer, 0);

    public void CrossFade(int stateHash, float seconds, int layer = 0) => Go(stateHash, null, seconds, layer, 0);

    /// <summary>These numbers decide which transitions are taken (<see cref="AnimationTransition.When"/>).</summary>
    public void SetInteger(string name, int value) => SetInteger(AnimationState.HashOf(name), value);

    public void SetInteger(int nameHash, int value) => numbers[nameHash] = value;

    public int GetInteger(string name) => numbers.GetValueOrDefault(AnimationState.HashOf(name));

    void Go(int hash, string? name, float fade, int layer, float normalizedTime)
    {
        if (States?.Find(hash) is { } state) Enter(state, fade, layer).NormalizedTime = normalizedTime;
        else Log.Warn($"{this} has no state {name ?? hash.ToString("X8")}.");
    }

    PlayingClip Enter(AnimationState state, float fade, int layer)
    {
        var playing = Play(Overrides.GetValueOrDefault(state.Clip.Name, state.Clip), fade, layer);
        playing.Speed = state.Speed;
        layers[layer].State = state;
        return playing;
    }

    void FollowWays(AnimationLayer layer)
    {
        if (layer.State is not { } state || layer.IsFading) return;
        foreach (var way in state.Transitions)
        {
            if (way.AtEnd && !layer.Now!.HasPassedEnd) continue;
            if (way.When is { } when && GetInteger(when.Name) != when.Value) continue;
            Go(AnimationState.HashOf(way.To), way.To, way.Fade, layers.IndexOf(layer), 0);
            return;
        }
    }
}
