namespace Vesk.Contract;

public partial class ChallengerGameBattleRecordsResponse : APIResponse
{
    /// <summary>Street battles that the user started.</summary>
    [Key("challenge")] public GameBattleRecordListValue? ChallengeRecords { get; set; }

    /// <summary>Street battles that others started against the user.</summary>
    [Key("challenged")] public GameBattleRecordListValue? ChallengedRecords { get; set; }
}
