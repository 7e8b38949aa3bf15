using Vesk.Town;

namespace Vesk;

/// <summary>Ranks that share a letter, numbered as on invitation tickets.</summary>
public sealed class FootballPlayerAbilityGroup : StringID
{
    static readonly Lazy<EnumeratableObject<FootballPlayerAbilityGroup>> table = new(static () => new(GameData.Installed.Read<FootballPlayerAbilityGroup[]>("rules/ability-groups.json")));

    public static EnumeratableObject<FootballPlayerAbilityGroup> Table => table.Value;

    public string AbilityGroup { get; init; } = "";
    public int Zr { get; init; }
}
