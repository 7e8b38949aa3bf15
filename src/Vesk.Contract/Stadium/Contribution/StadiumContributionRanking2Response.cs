namespace Vesk.Contract;

/// <summary>The ranking of the last period together with that of the current one.</summary>
public partial class StadiumContributionRanking2Response : APIResponse
{
    [Key("ranking")] public StadiumContributionRankingValue? Ranking { get; set; }
    [Key("has_list")] public bool HasBonusList { get; set; }
    [Key("bonus_items")] public ItemNumberValue[]? BonusItemList { get; set; }
    [Key("provisional")] public StadiumContributionRankingValue? ProvisionalRanking { get; set; }
    [Key("contribution_total_point")] public long HomeStadiumContributionTotalPoint { get; set; }
}
