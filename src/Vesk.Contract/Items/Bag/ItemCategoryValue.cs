/*
 * One category of the bag with its items; ItemListResponse holds an array of these.
 */
namespace Vesk.Contract;

public partial class ItemCategoryValue
{
    [Key("category")] public int ItemCategoryId { get; set; }
    [Key("list")] public ItemDataValue[]? ItemList { get; set; }
}
