/*
 * Groups the revenge count and rate with the CP rate and timing level; sent at game start and
 * again at round start.
 */
namespace Vesk.Contract;

public partial class GameUserBoostValue
{
    [Key("r_cnt")] public int RevengeCount { get; set; }
    [Key("r_rate")] public double RevengeRate { get; set; }
    [Key("cp_rate")] public double CpRate { get; set; }
    [Key("timing_lv")] public int TimingLevel { get; set; }
}
