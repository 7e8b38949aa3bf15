namespace Vesk.Contract;

/// <summary>What the user did for a stadium in the current week, and the rewards within reach.</summary>
public partial class StadiumContributionLogResponse : APIResponse
{
    [Key("aggregating")] public bool Aggregating { get; set; }
    [Key("contributions")] public StadiumContributionInfo[]? ContributionList { get; set; }
    [Key("point")] public int WeeklyPoint { get; set; }
    [Key("agg_start_time")] public DateTime AggregatingStartTime { get; set; }
    [Key("agg_end_time")] public DateTime AggregatingEndTime { get; set; }

    /// <summary>Ascending by the points they need.</summary>
    [Key("bonus_items")] public StadiumContributionBonusItemValue[]? BonusItemList { get; set; }
}
