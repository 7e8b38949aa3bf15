/*
 * Adds placed items, players and challengers to the common stadium data.
 */
namespace Vesk.Contract;

/// <summary>A stadium as the world map shows it.</summary>
public partial class StadiumMapInfo : StadiumBase
{
    [Key("item_info")] public StadiumItemInfo? ItemInfo { get; set; }
    [Key("players")] public SimpleStadiumPlayer[]? SimpleStadiumPlayerList { get; set; }
    [Key("challenger_users")] public ChallengerUserInfo[]? ChallengerUserList { get; set; }
    /// <summary>
    /// TileStadium has its own UpdateTick, so a stadium and its tile each carry one.
    /// </summary>
    [Key("update_tick")] public long UpdateTick { get; set; }
}
