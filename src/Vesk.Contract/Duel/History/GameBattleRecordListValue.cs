/*
 * Totals of wins and losses beside a list of records; the totals are sent values, not sums made
 * here.
 */
namespace Vesk.Contract;

public partial class GameBattleRecordListValue
{
    [Key("win")] public long TotalWin { get; set; }
    [Key("lose")] public long TotalLose { get; set; }
    [Key("list")] public GameBattleRecordValue[]? BattleList { get; set; }
}
