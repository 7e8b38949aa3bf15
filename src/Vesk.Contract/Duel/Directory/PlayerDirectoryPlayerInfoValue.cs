/*
 * One entry of a directory page: an index, a master id, a list of player ids and whether the entry
 * has been captured.
 */
namespace Vesk.Contract;

public partial class PlayerDirectoryPlayerInfoValue
{
    [Key("index")] public int PlayerIndex { get; set; }
    [Key("master_id")] public long MasterId { get; set; }
    [Key("players")] public long[]? Players { get; set; }
    [Key("captured")] public bool IsCaptured { get; set; }
}
