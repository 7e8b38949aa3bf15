/*
 * Describes one mission with its rewards and progress. The status is sent apart from the progress,
 * because a mission at its maximum may still have its reward uncollected.
 */
namespace Vesk.Contract;

public partial class MissionProgressValue
{
    [Key("id")] public long MissionId { get; set; }
    [Key("title")] public LanguageStringValue? Title { get; set; }
    [Key("resource")] public MissionResourceValue? Resource { get; set; }
    [Key("rewards")] public RewardValueWithName[]? Rewards { get; set; }
    [Key("progress")] public int Progress { get; set; }
    [Key("max_progress")] public int MaxProgress { get; set; }
    [Key("status")] public MISSION_STATUS Status { get; set; }
}
