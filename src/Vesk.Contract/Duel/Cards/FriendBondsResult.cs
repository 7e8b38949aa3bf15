/*
 * Returns the change in one card's bonds, under the key "binds".
 */
namespace Vesk.Contract;

public partial class FriendBondsResult : APIResponse
{
    [Key("binds")] public GameResultFriendBonds? FriendBonds { get; set; }
}
