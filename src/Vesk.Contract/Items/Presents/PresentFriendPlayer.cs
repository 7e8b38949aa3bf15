/*
 * Extends a player card with the key of a transaction.
 */
namespace Vesk.Contract;

public partial class PresentFriendPlayer : FriendPlayer
{
    [Key("tran_key")] public Ulid TransactionKey { get; set; }
}
