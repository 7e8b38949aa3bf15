/*
 * Holds one row of the Area table, the top of the path from area to country to league; countries
 * refer to AreaId.
 */
namespace Vesk.Contract;

public partial class MD_AreaMaster : IMasterDataInterface
{
    [Key("id")] public ASSOCIATION_AREA AreaId { get; set; }
    [Key("names")] public LanguageStringValue? Names { get; set; }
    [Key("flags")] public TEAM_FLAGS Flags { get; set; }
    [Key("resource")] public TeamResourceValue? Resource { get; set; }
    [Key("order")] public int OrderNo { get; set; }
}
