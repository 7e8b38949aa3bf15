/*
 * Answers questions about the fetched tables from memory, without asking the server. Whole lists
 * come from a table's Rows, single entries from its index by id, and a few searches scan the rows
 * for something other than the id. The methods for the supported team keep only flagged rows and
 * then narrow them by the choice before: area, country, league, team. Until InitMasterData has
 * filled the tables, lists are empty and lookups give null, so check IsInitMaster where that
 * difference matters.
 */
namespace Vesk;

/// <content>What screens ask for. Lists are in the server's order, which is also the order on screen.</content>
public sealed partial class MasterDataManager
{
    /// <summary>
    /// Each property reads the table's current Rows. Loading replaces that list instead of changing
    /// it, so a list kept from before a reload goes on showing the old rows.
    /// </summary>
    public IReadOnlyList<MD_PlayerBaseMaster> PlayerBaseMasterList => playerBases.Rows;
    public IReadOnlyList<MD_PlayerMaster> PlayerMasterList => players.Rows;
    public IReadOnlyList<MD_ItemMaster> ItemMasterList => items.Rows;
    public IReadOnlyList<MD_ItemCategoryMaster> ItemCategoryMasterList => itemCategories.Rows;
    public IReadOnlyList<MD_SpecialSkillBaseMaster> SpecialSkillBaseMasterList => specialSkillBases.Rows;
    public IReadOnlyList<MD_SpecialSkillMaster> SpecialSkillMasterList => specialSkills.Rows;
    public IReadOnlyList<MD_CountryMaster> CountryMasterList => countries.Rows;
    public IReadOnlyList<MD_ShopItemMaster> ShopItemMasterList => shopItems.Rows;
    public IReadOnlyList<MD_ShopItemCategoryMaster> ShopItemCategoryMasterList => shopItemCategories.Rows;
    public IReadOnlyList<MD_TeamMaster> TeamMasterList => teams.Rows;
    public IReadOnlyList<MD_LeagueMaster> LeagueMasterList => leagues.Rows;
    public IReadOnlyList<MD_AreaMaster> AreaMasterList => areas.Rows;
    public IReadOnlyList<MD_UserAvatar1PartsMaster> AvatarPartsMasterList => avatarParts.Rows;
    public IReadOnlyList<MD_UserAvatar1ColorMaster> AvatarColorMasterList => avatarColors.Rows;
    public IReadOnlyList<MD_FormationMaster> FormationMasterList => formations.Rows;
    public IReadOnlyList<MD_ConfigDataValue> ConfigDataValueList => configData.Rows;

    /// <summary>
    /// Finds by the table's index, where the first of two rows with the same id wins. The list
    /// above still holds both, so a row taken from there need not be the one found here.
    /// </summary>
    public MD_PlayerBaseMaster? GetPlayerBaseMaster(long baseId) => playerBases.Find(baseId);

    public MD_PlayerMaster? GetPlayerMaster(long masterId) => players.Find(masterId);

    public MD_ItemMaster? GetItemMaster(int itemId) => items.Find(itemId);

    public MD_ItemCategoryMaster? GetItemCategoryMaster(int itemCategoryId) => itemCategories.Find(itemCategoryId);

    /// <summary>
    /// Takes the id of a base, not of a skill. To get from a skill to its base, look the skill up
    /// first and pass on its SkillBaseId.
    /// </summary>
    public MD_SpecialSkillBaseMaster? GetSpecialSkillBaseMaster(int skillBaseId) => specialSkillBases.Find(skillBaseId);

    public MD_SpecialSkillMaster? GetSpecialSkillMaster(int skillId) => specialSkills.Find(skillId);

    /// <summary>Also null if the skill has another colour.</summary>
    public MD_SpecialSkillMaster? GetSpecialSkillMaster(int skillId, POWER_TYPE power) =>
        GetSpecialSkillMaster(skillId) is { } skill && skill.Power == power ? skill : null;

    public MD_CountryMaster? GetCountryMaster(int countryId) => countries.Find(countryId);

    public MD_ShopItemMaster? GetShopItemMaster(int shopItemId) => shopItems.Find(shopItemId);

    public MD_ShopItemCategoryMaster? GetShopItemCategoryMaster(int shopCategoryId) => shopItemCategories.Find(shopCategoryId);

    public MD_TeamMaster? GetTeamMaster(long teamId) => teams.Find(teamId);

    public MD_LeagueMaster? GetLeagueMaster(long leagueId) => leagues.Find(leagueId);

    /// <summary>
    /// Tables are keyed by long, so the enum is cast here just as it is where the areas table is
    /// declared; the two must stay alike.
    /// </summary>
    public MD_AreaMaster? GetAreaMaster(ASSOCIATION_AREA areaId) => areas.Find((long)areaId);

    public MD_UserAvatar1PartsMaster? GetAvatarPartsMaster(int partsId) => avatarParts.Find(partsId);

    public MD_UserAvatar1ColorMaster? GetAvatarColorMaster(int colorId) => avatarColors.Find(colorId);

    public MD_FormationMaster? GetFormationMaster(int formationId) => formations.Find(formationId);

    /// <summary>The formation that a card brings.</summary>
    public MD_FormationMaster? GetFormationMasterByItemId(int itemId) => formations.Rows.FirstOrDefault(formation => formation.CardItemId == itemId);

    /// <summary>The values with which the server tunes the game; null until they have been fetched.</summary>
    public MD_ConfigDataValue? GetConfigDataValue() => configData.Rows.FirstOrDefault();

    /// <summary>The offer that sells this item and nothing else.</summary>
    public MD_ShopItemMaster? FindOfferOf(int itemID) => shopItems.Rows.FirstOrDefault(offer => offer.ItemList is [{ } item] && item.ItemId == itemID);

    /// <summary>The id of that offer; throws if there is none.</summary>
    public int GetShopItemIDByItemID(int itemID) => FindOfferOf(itemID)?.ShopItemId ?? throw new KeyNotFoundException("商品が見つかりません");

    // The way to the team that a user supports.

    public IReadOnlyList<MD_AreaMaster> GetUseSupportAreaList() => [.. areas.Rows.Where(area => IsSupportable(area.Flags))];

    /// <summary>
    /// Filters anew and builds a new list on each call, so keep the result rather than calling this
    /// in a loop.
    /// </summary>
    public IReadOnlyList<MD_CountryMaster> GetUseSupportCountryList() => [.. countries.Rows.Where(country => IsSupportable(country.Flags))];

    /// <summary>
    /// Starts from the flagged countries, so one in this area without the flag is left out. An area
    /// with no such country gives an empty list, not null.
    /// </summary>
    public IReadOnlyList<MD_CountryMaster> GetUseSupportCountryList(ASSOCIATION_AREA area) =>
        [.. GetUseSupportCountryList().Where(country => country.Area == area)];

    public IReadOnlyList<MD_LeagueMaster> GetUseSupportLeagueList() => [.. leagues.Rows.Where(league => IsSupportable(league.Flags))];

    /// <summary>
    /// Checks only the league's own flag. A flagged league is listed even if its country isn't
    /// flagged and so is missing from the step before.
    /// </summary>
    public IReadOnlyList<MD_LeagueMaster> GetUseSupportLeagueList(int countryID) =>
        [.. GetUseSupportLeagueList().Where(league => league.CountryId == countryID)];

    public IReadOnlyList<MD_TeamMaster> GetUseSupportTeamList() => [.. teams.Rows.Where(team => IsSupportable(team.Flags))];

    /// <summary>
    /// An unknown league gives an empty list, the same as a known one without flagged teams.
    /// </summary>
    public IReadOnlyList<MD_TeamMaster> GetUseSupportTeamList(long leagueID) =>
        [.. GetUseSupportTeamList().Where(team => team.LeagueId == leagueID)];

    /// <summary>
    /// Tests this one flag and ignores others, so a row may carry several and still count. The
    /// three tables share TEAM_FLAGS, which lets one test serve them all.
    /// </summary>
    static bool IsSupportable(TEAM_FLAGS flags) => flags.HasFlag(TEAM_FLAGS.UseSupportTeam);
}
