/*
 * Holds one row of the League table, tied to its country by CountryId. Its names are a
 * PlayerNameValue, not the LanguageStringValue of areas and countries.
 */
namespace Vesk.Contract;

public partial class MD_LeagueMaster : IMasterDataInterface
{
    [Key("id")] public long LeagueId { get; set; }
    [Key("names")] public PlayerNameValue? Names { get; set; }
    [Key("country_id")] public int CountryId { get; set; }
    [Key("flags")] public TEAM_FLAGS Flags { get; set; }
    [Key("resource")] public TeamResourceValue? Resource { get; set; }
    [Key("order")] public int OrderNo { get; set; }
}
