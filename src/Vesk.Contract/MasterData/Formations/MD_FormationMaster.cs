/*
 * Holds one row of the Formation table: a formation's slots, each with a position on the board,
 * along with its deck type, order number and card item.
 */
namespace Vesk.Contract;

public partial class MD_FormationMaster : IMasterDataInterface
{
    [Key("id")] public int FormationId { get; set; }
    [Key("deck")] public DECK_TYPE DeckType { get; set; }
    [Key("sort")] public int SortNo { get; set; }
    [Key("name")] public LanguageStringValue? Name { get; set; }
    [Key("pos")] public FormationPositionValue[]? Positions { get; set; }
    [Key("item")] public long CardItemId { get; set; }
    [Key("res")] public FormationResource? Resource { get; set; }
}
