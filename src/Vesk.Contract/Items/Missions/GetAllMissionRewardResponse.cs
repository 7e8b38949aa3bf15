/*
 * Reports room in the bag and in the friend box as used, maximum and needed amounts, with a flag
 * that marks a dry run. It lists no rewards, unlike GetMissionRewardResponse.
 */
namespace Vesk.Contract;

public partial class GetAllMissionRewardResponse : APIResponse
{
    [Key("dry_run")] public bool IsDryRun { get; set; }
    [Key("bag_used")] public int BagUsed { get; set; }
    [Key("bag_max")] public int BagMax { get; set; }
    [Key("bag_need")] public int NeedBag { get; set; }
    [Key("friend_box_used")] public int FriendBoxUsed { get; set; }
    [Key("friend_box_max")] public int FriendBoxMax { get; set; }
    [Key("friend_box_need")] public int NeedFriendBox { get; set; }
}
