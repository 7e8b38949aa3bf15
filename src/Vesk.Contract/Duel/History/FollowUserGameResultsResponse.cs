namespace Vesk.Contract;

/// <summary>
/// Practice games against a followed user: those the user started, then those the partner started.
/// Wins and losses are the user's in both.
/// </summary>
public partial class FollowUserGameResultsResponse : APIResponse
{
    [Key("total_win")] public long TotalWin { get; set; }
    [Key("total_lose")] public long TotalLose { get; set; }
    [Key("results")] public FollowUserGameResultInfo[]? GameResultList { get; set; }
    [Key("partner_total_win")] public long PartnerTotalWin { get; set; }
    [Key("partner_total_lose")] public long PartnerTotalLose { get; set; }
    [Key("partner_results")] public FollowUserGameResultInfo[]? PartnerGameResultList { get; set; }
}
