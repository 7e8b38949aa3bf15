/*
 * Holds one row of the Country table, the middle of the path from area to league: Area names the
 * area above it, and MD_LeagueMaster.CountryId refers to it from below.
 */
namespace Vesk.Contract;

public partial class MD_CountryMaster : IMasterDataInterface
{
    [Key("id")] public int CountryId { get; set; }
    [Key("code")] public string? Code { get; set; }
    [Key("area")] public ASSOCIATION_AREA Area { get; set; }
    [Key("names")] public LanguageStringValue? Names { get; set; }
    [Key("flags")] public TEAM_FLAGS Flags { get; set; }
    [Key("resource")] public TeamResourceValue? Resource { get; set; }
    [Key("order")] public int OrderNo { get; set; }
}
