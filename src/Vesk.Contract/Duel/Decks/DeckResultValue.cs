/*
 * Extends a deck's base data with its members and the team's own four match counts, which are sent
 * separately from the members' counts.
 */
namespace Vesk.Contract;

/// <summary>A street team with its record of matches.</summary>
public partial class DeckResultValue : DeckBaseValue
{
    [Key("players")] public DeckPlayerResultValue[]? Players { get; set; }
    [Key("win")] public int WinCount { get; set; }
    [Key("lose")] public int LoseCount { get; set; }
    [Key("oppo_win")] public int OpponentWinCount { get; set; }
    [Key("oppo_lose")] public int OpponentLoseCount { get; set; }
}
