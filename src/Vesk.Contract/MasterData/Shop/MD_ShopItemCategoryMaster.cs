/*
 * Holds one row of the ShopItemCategory table; the offers in MD_ShopItemMaster name their category
 * by ShopCategoryId.
 */
namespace Vesk.Contract;

public partial class MD_ShopItemCategoryMaster : IMasterDataInterface
{
    [Key("shop_category_id")] public int ShopCategoryId { get; set; }
    [Key("order")] public short OrderNo { get; set; }
    [Key("names")] public LanguageStringValue? Names { get; set; }
    [Key("resource")] public ItemResourceValue? Resource { get; set; }
}
