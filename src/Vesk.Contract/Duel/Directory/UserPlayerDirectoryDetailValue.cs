namespace Vesk.Contract;

/// <summary>A page of the player directory that a duel advanced.</summary>
public partial class UserPlayerDirectoryDetailValue
{
    [Key("info")] public PlayerDirectoryProgressInfoValue? ProgressInfo { get; set; }
    [Key("list")] public PlayerDirectoryPlayerInfoValue[]? PlayerInfoList { get; set; }
}
