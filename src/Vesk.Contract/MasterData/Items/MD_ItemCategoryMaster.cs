/*
 * Holds one row of the ItemCategory table; the rows of MD_ItemMaster name their category by
 * CategoryId and have their own order number.
 */
namespace Vesk.Contract;

public partial class MD_ItemCategoryMaster : IMasterDataInterface
{
    [Key("category_id")] public int CategoryId { get; set; }
    [Key("order")] public short OrderNo { get; set; }
    [Key("names")] public LanguageStringValue? Names { get; set; }
    [Key("resource")] public ItemResourceValue? Resource { get; set; }
    [Key("invisible")] public bool IsInvisible { get; set; }
}
