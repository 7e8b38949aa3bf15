/*
 * Tells which contribution reward applies, with None as the default.
 */
namespace Vesk.Contract;

public partial class StadiumContributionRewardResult : APIResponse
{
    [Key("reward")] public STADIUM_CONTRIBUTION_REWARD_TYPE Reward { get; set; }
}
