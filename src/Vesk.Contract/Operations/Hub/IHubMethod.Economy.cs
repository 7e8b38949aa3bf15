/*
 * Declares the hub calls for the bag, the shops, the presents and the missions. Each shop has a
 * list call and a purchase call, and the stadium and battle shops need their key in both. The two
 * calls that collect everything at once take a dryRun flag, so a caller can ask for room first and
 * then repeat the call with false.
 */
namespace Vesk.Contract;

public partial interface IHubMethod
{
    /// <summary>Without categories, returns the whole bag.</summary>
    Task<ItemListResponse?> GetItemList(List<int> filterCategories);

    Task<APIResponse?> UpdateItemListViewTime(DateTime time);
    Task<APIResponse?> DropItem(ItemNumberValue dropItem);
    /// <summary>
    /// Has an answer type of its own, while DropItem gives only the common answer.
    /// </summary>
    Task<SoldItemResponse?> SoldItem(ItemNumberValue soldItem);
    Task<UseItemResponse?> UseItemOnMap(ItemNumberValue useItem);
    Task<UseItemResponse?> UseItemOnMyMenu(ItemNumberValue useItem);
    Task<UseItemResponse?> UseItemOnStadium(Ulid stadiumKey, ItemNumberValue useItem);
    /// <summary>
    /// Has the same parameters as UseItemOnStadium, so the compiler won't catch a mix-up of the
    /// two.
    /// </summary>
    Task<UseItemResponse?> UseItemOnHomeStadium(Ulid stadiumKey, ItemNumberValue useItem);

    Task<ShopItemListResponse?> GetGlobalShopItemList();
    Task<ShopItemListResponse?> GetStadiumShopItemList(Ulid stadiumKey);
    Task<ShopItemListResponse?> GetBattleShopItemList(Ulid gameKey);
    Task<ShopItemListResponse?> GetCheckinBoosterShopItemList();
    /// <summary>
    /// The coin must be one that the offer has a price of at least 1 for; see MD_ShopItemMaster.
    /// </summary>
    Task<BuyShopItemResponse?> BuyGlobalShopItem(int shopItemId, int itemNumber, COIN_TYPE coinType);
    Task<BuyShopItemResponse?> BuyStadiumShopItem(Ulid stadiumKey, int shopItemId, int itemNumber, COIN_TYPE coinType);
    Task<BuyShopItemResponse?> BuyBattleShopItem(Ulid gameKey, int shopItemId, int itemNumber, COIN_TYPE coinType);
    Task<BuyShopItemResponse?> BuyCheckinBoosterShopItem(int shopItemId, int itemNumber, COIN_TYPE coinType);

    Task<LoginBonusResponse?> CheckLoginBonus();
    Task<PresentBoxListResponse?> GetPresentBoxList();
    Task<APIResponse?> UpdatePresentBoxViewTime(DateTime time);
    /// <summary>
    /// The key is the PresentBoxKey of a PresentItem from GetPresentBoxList.
    /// </summary>
    Task<APIResponse?> OpenPresentBox(Ulid presentBoxKey);
    Task<APIResponse?> DropPresentBox(Ulid presentBoxKey);

    /// <summary>A dry run changes nothing and tells whether there is room.</summary>
    Task<PresentBoxOpenAllResponse?> OpenAllPresentBox(bool dryRun);

    /// <summary>If both <paramref name="offset"/> and <paramref name="limit"/> are -1, returns all.</summary>
    Task<MissionProgressListResponse?> GetMissionProgressList(MISSION_TYPE type, int offset, int limit);

    /// <summary>
    /// Collects for one mission by its id and has no dry run, unlike GetAllMissionReward, which
    /// goes by type.
    /// </summary>
    Task<GetMissionRewardResponse?> GetMissionReward(long missionId);

    /// <summary>A dry run changes nothing and tells whether there is room.</summary>
    Task<GetAllMissionRewardResponse?> GetAllMissionReward(MISSION_TYPE type, bool dryRun);
}
