/*
 * Holds one row of the Item table: type, effect, category, texts and places of use. For an
 * invitation ticket the id itself carries data, which InvitationValue has
 * InvitationItemEffectValue.Create decode anew on each read.
 */
namespace Vesk.Contract;

public partial class MD_ItemMaster : IMasterDataInterface
{
    /// <summary>
    /// For an invitation ticket, 0x03200000 has kind 3 and option 2: it fixes rank, area and
    /// position role.
    /// </summary>
    [Key("item_id")] public int ItemId { get; set; }
    [Key("category_id")] public int CategoryId { get; set; }
    [Key("order")] public short CategoryOrderNo { get; set; }
    [Key("item_type")] public ITEM_TYPE ItemType { get; set; }
    /// <summary>
    /// A list, because the values aren't bits: Map | Stadium would be 0x11, which is HomeStadium.
    /// </summary>
    [Key("item_useables")] public ITEM_USEABLE_FLAG[]? ItemUseables { get; set; }
    [Key("item_val")] public ItemEffectValue? ItemValue { get; set; }
    [Key("ret_coin")] public int ReturnCoin { get; set; }
    [Key("names")] public LanguageStringValue? Names { get; set; }
    [Key("descriptions")] public LanguageStringValue? Descriptions { get; set; }
    [Key("resource")] public ItemResourceValue? Resource { get; set; }
    [Key("invisible")] public bool IsInvisible { get; set; }

    /// <summary>What an invitation ticket promises, or null if the item isn't one.</summary>
    public InvitationItemEffectValue? InvitationValue =>
        InvitationItemEffectValue.Create(ItemId, ItemType, ItemValue);
}
