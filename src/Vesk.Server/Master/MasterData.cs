/*
 * Loads the game's master tables from JSON files and hands out their rows as lists and by key.
 * Creating the object starts a background read for each table; code that uses a table before its
 * read has finished waits for it, and a failed read shows up there as an exception. Duel players
 * are put together on request from a card and the person it refers to. Shop offers get missing
 * texts from the items they contain while their table is being read.
 */
namespace Vesk.Server;

/// <summary>The master tables. Their rows are in display order.</summary>
sealed class MasterData(GameData data)
{
    readonly MasterTable<long, MD_ConfigDataValue> config = Read<long, MD_ConfigDataValue>(data, "configData", row => row.Version);

    /// <summary>
    /// Takes the first row, so the file must hold at least one.
    /// </summary>
    public MD_ConfigDataValue Config => config.Rows[0];

    public MasterTable<long, MD_PlayerMaster> Players { get; } = Read<long, MD_PlayerMaster>(data, "player", row => row.MasterId);
    public MasterTable<long, MD_PlayerBaseMaster> PlayerBases { get; } = Read<long, MD_PlayerBaseMaster>(data, "playerBase", row => row.BaseId);
    public MasterTable<int, MD_SpecialSkillMaster> Skills { get; } = Read<int, MD_SpecialSkillMaster>(data, "specialSkill", row => row.SkillId);
    public MasterTable<int, MD_SpecialSkillBaseMaster> SkillBases { get; } = Read<int, MD_SpecialSkillBaseMaster>(data, "specialSkillBase", row => row.SkillBaseId);
    public MasterTable<int, MD_FormationMaster> Formations { get; } = Read<int, MD_FormationMaster>(data, "formation", row => row.FormationId);
    public MasterTable<ASSOCIATION_AREA, MD_AreaMaster> Areas { get; } = Read<ASSOCIATION_AREA, MD_AreaMaster>(data, "area", row => row.AreaId);
    public MasterTable<int, MD_CountryMaster> Countries { get; } = Read<int, MD_CountryMaster>(data, "country", row => row.CountryId);
    public MasterTable<long, MD_LeagueMaster> Leagues { get; } = Read<long, MD_LeagueMaster>(data, "league", row => row.LeagueId);

    /// <summary>The same leagues with their names in every language; the table sent to clients has room for only two.</summary>
    public MasterTable<long, LeagueNames> LeagueNames { get; } = Read<long, LeagueNames>(data, "league", row => row.LeagueId);

    public MasterTable<long, MD_TeamMaster> Teams { get; } = Read<long, MD_TeamMaster>(data, "team", row => row.TeamId);
    public MasterTable<int, MD_ItemCategoryMaster> ItemCategories { get; } = Read<int, MD_ItemCategoryMaster>(data, "itemCategory", row => row.CategoryId);
    public MasterTable<int, MD_ItemMaster> Items { get; } = Read<int, MD_ItemMaster>(data, "item", row => row.ItemId);
    public MasterTable<int, MD_ShopItemCategoryMaster> ShopCategories { get; } = Read<int, MD_ShopItemCategoryMaster>(data, "shopItemCategory", row => row.ShopCategoryId);
    public MasterTable<int, MD_ShopItemMaster> ShopItems { get; } = new(() => ReadOffers(data), row => row.ShopItemId);
    public MasterTable<int, MD_UserAvatar1PartsMaster> AvatarParts { get; } = Read<int, MD_UserAvatar1PartsMaster>(data, "userAvatar1Parts", row => row.PartsId);
    public MasterTable<int, MD_UserAvatar1ColorMaster> AvatarColours { get; } = Read<int, MD_UserAvatar1ColorMaster>(data, "userAvatar1Color", row => row.ColorId);

    /// <summary>A footballer as a duel shows them, at their basic strength.</summary>
    public DuelPlayer DuelPlayerOf(long masterId) => DuelPlayerOf<DuelPlayer>(masterId);

    /// <inheritdoc cref="DuelPlayerOf(long)"/>
    public T DuelPlayerOf<T>(long masterId)
        where T : DuelPlayer, new()
    {
        // Both lookups throw for an unknown key, so an id from outside has to be checked with
        // Players.Find first. The person adds only gender and nationality; the rest comes from the
        // card.
        var card = Players[masterId];
        var person = PlayerBases[card.BaseId];
        return new()
        {
            PlayerType = DUEL_PLAYER_TYPE.FriendPlayer,
            MasterId = masterId,
            BaseId = card.BaseId,
            Names = card.Names,
            ShortNames = card.ShortNames,
            Gender = person.Gender,
            Nationality = person.Nationality,
            Avatar = card.Avatar,
            Position = card.Position,
            PositionRole = card.PositionRole,
            Dominant = card.Dominant,
            DuelParameter = card.DuelParameter,
            Level = 1,
        };
    }

    /// <summary>An offer without its own texts takes those of its item.</summary>
    static MD_ShopItemMaster[] ReadOffers(GameData data)
    {
        // Reads the item file itself, because the initializer of ShopItems can't refer to the
        // Items property.
        var items = data.ReadRows<MD_ItemMaster[]>("master/item.json").ToDictionary(item => item.ItemId);
        var offers = data.ReadRows<MD_ShopItemMaster[]>("master/shopItem.json");
        foreach (var offer in offers)
        {
            // Only a missing value is filled, and as a whole, not language by language. The first
            // item decides: an offer of items 5 and 7 without names is called what item 5 is
            // called. Such an offer needs at least one item, and a known one, or the read of the
            // whole table fails.
            offer.Names ??= items[offer.ItemList![0].ItemId].Names;
            offer.Descriptions ??= items[offer.ItemList![0].ItemId].Descriptions;
        }
        return offers;
    }

    /// <summary>
    /// Keys must be unique within a file, since a duplicate makes the read fail. The name “player”
    /// stands for master/player.json.
    /// </summary>
    static MasterTable<TKey, TRow> Read<TKey, TRow>(GameData data, string name, Func<TRow, TKey> key)
        where TKey : notnull
        where TRow : class =>
        new(() => data.ReadRows<TRow[]>($"master/{name}.json"), key);
}
