namespace Kiln;

/// <summary>Named motions and the ways between them. Animators share it; each keeps its own place in it.</summary>
public sealed class AnimationStates(params AnimationState[] states)
{
    readonly Dictionary<int, AnimationState> byHash = states.ToDictionary(state => state.Hash);

    /// <summary>The one that an animator begins with.</summary>
    public AnimationState First { get; } = states[0];

    public AnimationState? Find(string name) => Find(AnimationState.HashOf(name));

    public AnimationState? Find(int hash) => byHash.GetValueOrDefault(hash);
}

public sealed record AnimationState(string Name, AnimationClip Clip)
{
    public float Speed { get; init; } = 1;

    /// <summary>Asked in order, once a frame, except while a fade is on.</summary>
    public IReadOnlyList<AnimationWay> Ways { get; init; } = [];

    /// <summary>Stands for the name where a number is wanted: its CRC-32.</summary>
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

/// <summary>Leads from one state to another, by itself.</summary>
public sealed record AnimationWay(string To)
{
    /// <summary>Only when the motion has reached its end, or the end of a round.</summary>
    public bool AtEnd { get; init; }

    /// <summary>Only while this number of the animator has this value.</summary>
    public (string Name, int Value)? When { get; init; }

    /// <summary>Seconds of cross-fade.</summary>
    public float Fade { get; init; } = 0.2f;
}
