using Vesk.Town;

namespace Vesk;

/// <summary>How far a friendship grows before an armband and after it.</summary>
public sealed class FootballPlayerBreakThroughInfo : StringID
{
    static readonly Lazy<EnumeratableObject<FootballPlayerBreakThroughInfo>> table = new(static () => new(GameData.Installed.Read<FootballPlayerBreakThroughInfo[]>("rules/break-throughs.json")));

    public static EnumeratableObject<FootballPlayerBreakThroughInfo> Table => table.Value;

    public int BeforeLevel { get; init; }
    public int AfterLevel { get; init; }
}
