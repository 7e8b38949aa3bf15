/*
 * Numbers the master tables, as MasterDataVersion reports them. MasterDataTypeMap pairs the
 * members with row classes, except None and ConfigData.
 */
namespace Vesk.Contract;

public enum MASTER_DATA_TYPE : short
{
    None = 0,
    ConfigData = -1,
    Player = 1,
    PlayerBase = 2,
    SpecialSkill = 4,
    SpecialSkillBase = 5,
    Formation = 6,
    Area = 9,
    Country = 10,
    League = 11,
    Team = 12,
    ItemCategory = 20,
    Item = 21,
    ShopItemCategory = 24,
    ShopItem = 25,
    UserAvatar1Color = 50,
    UserAvatar1Parts = 51,
}
