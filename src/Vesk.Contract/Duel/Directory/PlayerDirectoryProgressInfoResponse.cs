/*
 * Answers with one directory page: its progress, plus its player entries, the same pair that
 * UserPlayerDirectoryDetailValue holds.
 */
namespace Vesk.Contract;

public partial class PlayerDirectoryProgressInfoResponse : APIResponse
{
    [Key("info")] public PlayerDirectoryProgressInfoValue? ProgressInfo { get; set; }
    [Key("list")] public PlayerDirectoryPlayerInfoValue[]? PlayerInfoList { get; set; }
}
