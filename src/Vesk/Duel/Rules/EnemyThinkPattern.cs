using Vesk.Town;

namespace Vesk.Duel;

/// <summary>How footballers of a class play: the weights of their possible decisions.</summary>
public sealed class EnemyThinkPattern : StringID
{
    static readonly Lazy<EnumeratableObject<EnemyThinkPattern>> table = new(static () => new(GameData.Installed.Read<EnemyThinkPattern[]>("rules/opponents.json")));

    /// <summary>Seconds between two stackings.</summary>
    public required float Interval { get; init; }

    /// <summary>Weights for preferring the strongest colour or the ring's colour.</summary>
    public required int[] Priority { get; init; }

    /// <summary>Weights for stacking up to level 1, 2, 3 and so on.</summary>
    public required int[] Overlap { get; init; }

    /// <summary>Weights for throwing with each grade, from not at all to perfect.</summary>
    public required int[] Timing { get; init; }

    public static EnemyThinkPattern Tutorial => Get("Tutorial");

    public static EnemyThinkPattern For(ABILITY_ID ability) => Get(ability switch
    {
        >= ABILITY_ID.D and <= ABILITY_ID.CCC => "Easy",
        >= ABILITY_ID.B and <= ABILITY_ID.BBB => "Normal",
        >= ABILITY_ID.A and <= ABILITY_ID.AAA => "Hard",
        >= ABILITY_ID.S and <= ABILITY_ID.SSS => "Extreme",
        _ => "None"
    });

    static EnemyThinkPattern Get(string id) => table.Value.GetParam(id) ?? throw new KeyNotFoundException($"There is no opponent {id}.");
}
