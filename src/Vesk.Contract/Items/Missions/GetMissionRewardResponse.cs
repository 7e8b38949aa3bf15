/*
 * Answers with the rewards, each with a name; the array may be null.
 */
namespace Vesk.Contract;

public partial class GetMissionRewardResponse : APIResponse
{
    [Key("rewards")] public RewardBonusWithName[]? Rewards { get; set; }
}
