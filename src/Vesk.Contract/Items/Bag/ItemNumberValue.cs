/*
 * Pairs an item id with a number; ItemDataValue extends it, and game and training values reuse it.
 */
namespace Vesk.Contract;

public partial class ItemNumberValue
{
    [Key("id")] public int ItemId { get; set; }
    [Key("num")] public int Number { get; set; }
}
