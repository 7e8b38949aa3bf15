/*
 * Returns whether a card is locked, as a single flag.
 */
namespace Vesk.Contract;

public partial class LockFriendResponse : APIResponse
{
    [Key("locked")] public bool IsLocked { get; set; }
}
