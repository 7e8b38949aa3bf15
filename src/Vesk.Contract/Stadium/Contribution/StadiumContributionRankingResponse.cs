namespace Vesk.Contract;

/// <summary>Who earned the most points for a stadium in one period.</summary>
public partial class StadiumContributionRankingResponse : APIResponse
{
    /// <summary>The period's result is still being added up.</summary>
    [Key("aggregating")] public bool Aggregating { get; set; }

    [Key("ranking")] public UserContributionInfo[]? RankingList { get; set; }
    [Key("my_ranking")] public int MyRanking { get; set; }
    [Key("my_point")] public int MyPoint { get; set; }
    [Key("agg_start_time")] public DateTime AggregatingStartTime { get; set; }
    [Key("agg_end_time")] public DateTime AggregatingEndTime { get; set; }
    [Key("has_list")] public bool HasBonusList { get; set; }
    [Key("bonus_items")] public ItemNumberValue[]? BonusItemList { get; set; }
}
