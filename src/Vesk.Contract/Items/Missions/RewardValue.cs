/*
 * Describes one reward by kind, id and amount; RewardValueWithName extends it.
 */
namespace Vesk.Contract;

public partial class RewardValue
{
    [Key("type")] public REWARD_TYPE Type { get; set; }
    [Key("id")] public long Id { get; set; }
    [Key("amount")] public int Amount { get; set; }
}
