/*
 * Names one deck that a player card is in, by type and key.
 */
namespace Vesk.Contract;

public partial class FriendPlayerInDeckValue
{
    [Key("type")] public DECK_TYPE Type { get; set; }
    [Key("key")] public Ulid DeckKey { get; set; }
}
