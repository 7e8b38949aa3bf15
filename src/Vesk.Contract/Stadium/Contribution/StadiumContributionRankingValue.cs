/*
 * Holds one period's ranking with the user's own place and points, so that
 * StadiumContributionRanking2Response can carry two periods side by side.
 */
namespace Vesk.Contract;

public partial class StadiumContributionRankingValue
{
    [Key("ranking")] public UserContributionInfo[]? RankingList { get; set; }
    [Key("my_ranking")] public int MyRanking { get; set; }
    [Key("my_point")] public int MyPoint { get; set; }
    [Key("agg_start_time")] public DateTime AggregatingStartTime { get; set; }
    [Key("agg_end_time")] public DateTime AggregatingEndTime { get; set; }
}
