namespace Kiln;

/// <summary>Named animation states and the transitions between them. Animators may share it; each tracks its own state.</summary>
public sealed class AnimationStates(params AnimationState[] states)
{
    readonly Dictionary<int, AnimationState> byHash = states.ToDictionary(state => state.Hash);

    /// <summary>The state in which animators begin.</summary>
    public AnimationState First { get; } = states[0];

    public AnimationState? Find(string name) => Find(AnimationState.HashOf(name));

    public AnimationState? Find(int hash) => byHash.GetValueOrDefault(hash);
}

public sealed record AnimationState(string Name, AnimationClip Clip)
{
    public float Speed { get; init; } = 1;

    /// <summary>Checked in order, once a frame, except during a cross-fade.</summary>
    public IReadOnlyList<AnimationTransition> Transitions { get; init; } = [];

    /// <summary>Identifies the state where a number is needed: the name's CRC-32.</summary>
    public int Hash { get; } = HashOf(Name);

    public static int HashOf(string name)
    {
        var crc = uint.MaxValue;
        foreach (var b in System.Text.Encoding.UTF8.GetBytes(name))
        {
            crc ^= b;
            for (var bit = 0; bit < 8; bit++) crc = crc >> 1 ^ 0xEDB88320 & (uint)-(int)(crc & 1);
        }
        return (int)~crc;
    }
}

/// <summary>An automatic transition to another state.</summary>
public sealed record AnimationTransition(string To)
{
    /// <summary>Taken only when the clip has reached its end, or completed a loop.</summary>
    public bool AtEnd { get; init; }

    /// <summary>Taken only while this integer of the animator has this value.</summary>
    public (string Name, int Value)? When { get; init; }

    /// <summary>Seconds of cross-fade.</summary>
    public float Fade { get; init; } = 0.2f;
}
