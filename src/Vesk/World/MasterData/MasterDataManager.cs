/*
 * Holds one MasterTable for each kind of data and fills them all in InitMasterData. That first
 * gets the list of versions, from the server or from local storage, then hands it to every table,
 * which picks out its own entry and loads its rows. Only when all have succeeded does isLoaded
 * turn true and the connection manager hear of it. Initialize fetches nothing, so a manager that
 * is initialized may still have empty tables.
 */
namespace Vesk;

/// <summary>
/// The server's tables of footballers, items, teams and so on. They are fetched each time the game starts and kept for the run;
/// an unknown id gives null.
/// </summary>
public sealed partial class MasterDataManager : SystemInBehaver<MasterDataManager>
{
    /// <summary>
    /// Each table gets its type, by which it finds its entry in the version list, and the function
    /// that gives a row's id. Lookups by id must use that same value.
    /// </summary>
    readonly MasterTable<MD_PlayerBaseMaster> playerBases = new(MASTER_DATA_TYPE.PlayerBase, row => row.BaseId);
    readonly MasterTable<MD_PlayerMaster> players = new(MASTER_DATA_TYPE.Player, row => row.MasterId);
    readonly MasterTable<MD_ItemMaster> items = new(MASTER_DATA_TYPE.Item, row => row.ItemId);
    readonly MasterTable<MD_SpecialSkillBaseMaster> specialSkillBases = new(MASTER_DATA_TYPE.SpecialSkillBase, row => row.SkillBaseId);
    readonly MasterTable<MD_SpecialSkillMaster> specialSkills = new(MASTER_DATA_TYPE.SpecialSkill, row => row.SkillId);
    readonly MasterTable<MD_CountryMaster> countries = new(MASTER_DATA_TYPE.Country, row => row.CountryId);
    readonly MasterTable<MD_ShopItemMaster> shopItems = new(MASTER_DATA_TYPE.ShopItem, row => row.ShopItemId);
    readonly MasterTable<MD_ShopItemCategoryMaster> shopItemCategories = new(MASTER_DATA_TYPE.ShopItemCategory, row => row.ShopCategoryId);
    readonly MasterTable<MD_ItemCategoryMaster> itemCategories = new(MASTER_DATA_TYPE.ItemCategory, row => row.CategoryId);
    readonly MasterTable<MD_TeamMaster> teams = new(MASTER_DATA_TYPE.Team, row => row.TeamId);
    readonly MasterTable<MD_LeagueMaster> leagues = new(MASTER_DATA_TYPE.League, row => row.LeagueId);
    readonly MasterTable<MD_AreaMaster> areas = new(MASTER_DATA_TYPE.Area, row => (long)row.AreaId);
    readonly MasterTable<MD_UserAvatar1PartsMaster> avatarParts = new(MASTER_DATA_TYPE.UserAvatar1Parts, row => row.PartsId);
    readonly MasterTable<MD_UserAvatar1ColorMaster> avatarColors = new(MASTER_DATA_TYPE.UserAvatar1Color, row => row.ColorId);
    readonly MasterTable<MD_FormationMaster> formations = new(MASTER_DATA_TYPE.Formation, row => row.FormationId);
    /// <summary>
    /// Indexed by version, but GetConfigDataValue takes the first row, so callers needn't know the
    /// version.
    /// </summary>
    readonly MasterTable<MD_ConfigDataValue> configData = new(MASTER_DATA_TYPE.ConfigData, row => row.Version);

    bool isLoaded;

    /// <summary>Whether all tables have been fetched.</summary>
    public static bool IsInitMaster => Instance is { isLoaded: true };

    public override void Initialize() => IsInitialized = true;

    /// <summary>Fetches all tables at the same time.</summary>
    public async Task InitMasterData()
    {
        // Cleared first, so that IsInitMaster is false during a repeated load and stays so if
        // anything below throws.
        isLoaded = false;
        var versions = await Own(GetMasterDataVersions());
        // A new table must be added here as well as to the fields; otherwise it stays empty
        // although IsInitMaster says true.
        MasterTable[] tables =
        [
            playerBases, players, items, specialSkillBases, specialSkills, countries, shopItems, shopItemCategories,
            itemCategories, teams, leagues, areas, avatarParts, avatarColors, formations, configData
        ];
        // Waits for every table even if one fails, and then throws, so some tables may hold new
        // rows while isLoaded is still false.
        await Own(Task.WhenAll(tables.Select(table => table.Load(versions))));
        isLoaded = true;
        ZRConnectionManager.Instance?.HasMasterData = true;
        Log.Info("MasterLoad Complete.");
    }

    static async Task<MasterDataVersions> GetMasterDataVersions()
    {
        const string saveKey = nameof(MasterDataVersions);
        // In local process mode the server isn't asked; without a saved list this gives null and
        // the load ends in the exception below.
        var versions = SystemSetting.IsLocalProcessMode ? LocalProcessManager.Load<MasterDataVersions>(saveKey) : await Api.Rest.MasterData.GetVersionList();
        if (versions == null) throw new ZRAPIException(ERROR_CODE.MasterDataNotFound, "The server doesn't tell which tables it has.");
        // Stored under the key that local process mode reads, so a run that saves prepares later
        // local ones.
        if (SystemSetting.IsLocalSaveMode) LocalProcessManager.Save(saveKey, versions);
        return versions;
    }

    sealed class Recipe : ManagerRecipe<MasterDataManager>
    {
        protected override MasterDataManager Build() => new Actor(nameof(MasterDataManager)).Add(new MasterDataManager());
    }
}
