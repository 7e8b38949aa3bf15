/*
 * Splits item counts into a list for the game and one for matches; both round and match ends send
 * it.
 */
namespace Vesk.Contract;

public partial class GameEnableItemsValue
{
    [Key("games")] public ItemNumberValue[]? GameItems { get; set; }
    [Key("matchs")] public ItemNumberValue[]? GameMatchItems { get; set; }
}
