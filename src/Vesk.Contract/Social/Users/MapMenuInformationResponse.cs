/*
 * Brings together what the map's menus need: counts of new things, usable items, and challenger
 * wins with their bonuses.
 */
namespace Vesk.Contract;

public partial class MapMenuInformationResponse : APIResponse
{
    [Key("new")] public MapMenuNewCountValue? NewCounts { get; set; }
    [Key("items")] public MapMenuValidUseItemsValue? ValidItems { get; set; }
    [Key("oppo_challenger_win")] public int OpponentChallengerWinCount { get; set; }
    [Key("oppo_challenger_bonus")] public BonusItemValue[]? OpponentChallengerBonusList { get; set; }
}
