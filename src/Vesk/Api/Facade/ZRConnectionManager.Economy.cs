/*
 * Asks the server about the user's items, shops, presents and missions, and passes on what they do
 * with them. The methods keep no state and check no arguments: they hand the values to one request
 * and return its answer, which may be null. Most requests go to the hub through Ask, while the
 * view-time reports go through ReportViewTime. There are four kinds of shop, each with a list call
 * and a buy call, and the stadium and battle shops need a key in both.
 */
using Vesk.Api.Rest;

namespace Vesk.Api;

/// <content>The bag, the shops, presents and missions.</content>
public sealed partial class ZRConnectionManager
{
    /// <summary>
    /// The hub method takes a list, which is left empty here; callers have no way to fill it.
    /// </summary>
    public Task<ItemListResponse?> GetItemList(bool isLock = true) => Ask(hub => hub.GetItemList([]), isLock);

    /// <summary>
    /// The time comes from ReportViewTime as now, so callers don't pass one.
    /// </summary>
    public Task<APIResponse?> UpdateItemListViewTime() => ReportViewTime((hub, now) => hub.UpdateItemListViewTime(now));

    /// <summary>
    /// Packs both numbers into one request object. With saveKey null it names no stored answer,
    /// unlike DropPresentBox, which leaves that to Ask.
    /// </summary>
    public Task<APIResponse?> DropItem(int itemId, int number) =>
        Ask(hub => hub.DropItem(new() { ItemId = itemId, Number = number }), saveKey: null);

    public Task<SoldItemResponse?> SoldItem(ItemNumberValue soldItem) => Ask(hub => hub.SoldItem(soldItem));

    public Task<UseItemResponse?> UseItemOnMap(ItemNumberValue useItem) => Ask(hub => hub.UseItemOnMap(useItem));

    public Task<UseItemResponse?> UseItemOnMyMenu(ItemNumberValue useItem) => Ask(hub => hub.UseItemOnMyMenu(useItem));

    public Task<UseItemResponse?> UseItemOnStadium(Ulid stadiumKey, ItemNumberValue useItem) =>
        Ask(hub => hub.UseItemOnStadium(stadiumKey, useItem));

    public Task<UseItemResponse?> UseItemOnHomeStadium(Ulid stadiumKey, ItemNumberValue useItem) =>
        Ask(hub => hub.UseItemOnHomeStadium(stadiumKey, useItem));

    public Task<ShopItemListResponse?> GetGlobalShopItemList() => Ask(hub => hub.GetGlobalShopItemList());

    public Task<ShopItemListResponse?> GetStadiumShopItemList(Ulid stadiumKey) => Ask(hub => hub.GetStadiumShopItemList(stadiumKey));

    public Task<ShopItemListResponse?> GetBattleShopItemList(Ulid gameKey) => Ask(hub => hub.GetBattleShopItemList(gameKey));

    public Task<ShopItemListResponse?> GetCheckinBoosterShopItemList() => Ask(hub => hub.GetCheckinBoosterShopItemList());

    /// <summary>
    /// The id and the number are both ints, so a swap goes unnoticed by the compiler: 5, 2 and 2, 5
    /// both compile but ask for different purchases. The other three buy calls have the same order
    /// of id, number and coin.
    /// </summary>
    public Task<BuyShopItemResponse?> BuyGlobalShopItem(int shopItemId, int itemNumber, COIN_TYPE coinType) =>
        Ask(hub => hub.BuyGlobalShopItem(shopItemId, itemNumber, coinType));

    public Task<BuyShopItemResponse?> BuyStadiumShopItem(Ulid stadiumKey, int shopItemId, int itemNumber, COIN_TYPE coinType) =>
        Ask(hub => hub.BuyStadiumShopItem(stadiumKey, shopItemId, itemNumber, coinType));

    public Task<BuyShopItemResponse?> BuyBattleShopItem(Ulid gameKey, int shopItemId, int itemNumber, COIN_TYPE coinType) =>
        Ask(hub => hub.BuyBattleShopItem(gameKey, shopItemId, itemNumber, coinType));

    public Task<BuyShopItemResponse?> BuyCheckinBoosterShopItem(int shopItemId, int itemNumber, COIN_TYPE coinType) =>
        Ask(hub => hub.BuyCheckinBoosterShopItem(shopItemId, itemNumber, coinType));

    public Task<LoginBonusResponse?> CheckLoginBonus() => Ask(hub => hub.CheckLoginBonus());

    public Task<PresentBoxListResponse?> GetPresentBoxList() => Ask(hub => hub.GetPresentBoxList());

    public Task<APIResponse?> UpdatePresentBoxViewTime() => ReportViewTime((hub, now) => hub.UpdatePresentBoxViewTime(now));

    /// <summary>
    /// Opens one present by its key. Only OpenAllPresentBox has a dry run that asks about room
    /// first.
    /// </summary>
    public Task<APIResponse?> OpenPresentBox(Ulid presentBoxKey) => Ask(hub => hub.OpenPresentBox(presentBoxKey));

    public Task<APIResponse?> DropPresentBox(Ulid presentBoxKey) => Ask(hub => hub.DropPresentBox(presentBoxKey));

    /// <summary>A dry run changes nothing and tells whether there is room.</summary>
    public Task<PresentBoxOpenAllResponse?> OpenAllPresentBox(bool dryRun) => Ask(hub => hub.OpenAllPresentBox(dryRun));

    /// <summary>Returns all of them without <paramref name="offset"/> and <paramref name="limit"/>.</summary>
    public Task<MissionProgressListResponse?> GetMissionProgressList(MISSION_TYPE type, int offset = -1, int limit = -1, bool isLock = true) =>
        Ask(hub => hub.GetMissionProgressList(type, offset, limit), isLock);

    public Task<GetMissionRewardResponse?> GetMissionReward(long missionId) => Ask(hub => hub.GetMissionReward(missionId));

    /// <summary>A dry run changes nothing and tells whether there is room.</summary>
    public Task<GetAllMissionRewardResponse?> GetAllMissionReward(MISSION_TYPE type, bool dryRun = false) =>
        Ask(hub => hub.GetAllMissionReward(type, dryRun));

    /// <summary>
    /// Goes through Call because MasterData offers this request, not the hub that Ask hands out.
    /// </summary>
    public Task<MD_ConfigDataValue?> GetMasterConfigData() => Call(MasterData.GetMasterConfigData);
}
