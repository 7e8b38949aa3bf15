/*
 * Lists the items of one shop category as integers, not as full records.
 */
namespace Vesk.Contract;

public partial class ShopCategoryItemListValue
{
    [Key("category")] public int ShopCategoryId { get; set; }
    [Key("items")] public int[]? ItemList { get; set; }
}
