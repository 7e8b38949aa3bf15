/*
 * Pairs master tables with the classes of their rows, which tells how the bytes in MasterDataList
 * are to be read. GetFromClass goes the other way: it searches the list for exactly the given
 * class, so a derived class doesn't match. When nothing matches, FirstOrDefault yields a default
 * tuple, whose Type is 0, which is None.
 */
namespace Vesk.Contract;

/// <summary>Maps each master table to the record type of its rows.</summary>
public static class MasterDataTypeMap
{
    /// <summary>
    /// A new table needs a pair here, or GetFromClass gives None for its rows. Each class may
    /// appear once only, since the first match wins.
    /// </summary>
    public static readonly IReadOnlyList<(MASTER_DATA_TYPE Type, Type RowClass)> TypeClassList =
    [
        (MASTER_DATA_TYPE.Player, typeof(MD_PlayerMaster)),
        (MASTER_DATA_TYPE.PlayerBase, typeof(MD_PlayerBaseMaster)),
        (MASTER_DATA_TYPE.SpecialSkill, typeof(MD_SpecialSkillMaster)),
        (MASTER_DATA_TYPE.SpecialSkillBase, typeof(MD_SpecialSkillBaseMaster)),
        (MASTER_DATA_TYPE.Formation, typeof(MD_FormationMaster)),
        (MASTER_DATA_TYPE.Area, typeof(MD_AreaMaster)),
        (MASTER_DATA_TYPE.Country, typeof(MD_CountryMaster)),
        (MASTER_DATA_TYPE.League, typeof(MD_LeagueMaster)),
        (MASTER_DATA_TYPE.Team, typeof(MD_TeamMaster)),
        (MASTER_DATA_TYPE.ItemCategory, typeof(MD_ItemCategoryMaster)),
        (MASTER_DATA_TYPE.Item, typeof(MD_ItemMaster)),
        (MASTER_DATA_TYPE.ShopItemCategory, typeof(MD_ShopItemCategoryMaster)),
        (MASTER_DATA_TYPE.ShopItem, typeof(MD_ShopItemMaster)),
        (MASTER_DATA_TYPE.UserAvatar1Color, typeof(MD_UserAvatar1ColorMaster)),
        (MASTER_DATA_TYPE.UserAvatar1Parts, typeof(MD_UserAvatar1PartsMaster)),
    ];

    /// <summary>The table whose rows are of this class, or None.</summary>
    public static MASTER_DATA_TYPE GetFromClass(Type rowClass) =>
        TypeClassList.FirstOrDefault(pair => pair.RowClass == rowClass).Type;
}
