/*
 * Adds four match counts to a deck member, under the keys that DeckResultValue uses for the team.
 */
namespace Vesk.Contract;

public partial class DeckPlayerResultValue : DeckPlayerValue
{
    [Key("win")] public int WinCount { get; set; }
    [Key("lose")] public int LoseCount { get; set; }
    [Key("oppo_win")] public int OpponentWinCount { get; set; }
    [Key("oppo_lose")] public int OpponentLoseCount { get; set; }
}
