/*
 * Lists what each shop offers and sells it. The request methods only name their shop; Offer builds
 * the lists, Buy makes the sale, and both use Sells to tie offers to shops. A sale runs in a fixed
 * order: checks on the offer and the number, then Pay, CountPurchase and Deliver, where a Refusal
 * can still end it. Purchases of limited offers are recorded, and Offer reports those counts to
 * clients.
 */
namespace Vesk.Server;

/// <content>
/// The four shops. A stadium's shop sells everything that the global one does, plus flags. The duel shop is also open between
/// duels, since clients look at it before they start one.
/// </content>
sealed partial class GameCall
{
    /// <summary>The most that clients let users choose.</summary>
    const int MostAtOnce = 999;

    public async Task<ShopItemListResponse?> GetGlobalShopItemList() => Offer(Shop.Global);

    public async Task<ShopItemListResponse?> GetStadiumShopItemList(Ulid stadiumKey) => Offer(Shop.Stadium);

    public async Task<ShopItemListResponse?> GetBattleShopItemList(Ulid gameKey) => Offer(Shop.Duel);

    public async Task<ShopItemListResponse?> GetCheckinBoosterShopItemList() => Offer(Shop.CheckinBooster);

    public async Task<BuyShopItemResponse?> BuyGlobalShopItem(int shopItemId, int itemNumber, COIN_TYPE coinType) =>
        Buy(Shop.Global, shopItemId, itemNumber, coinType);

    public async Task<BuyShopItemResponse?> BuyStadiumShopItem(Ulid stadiumKey, int shopItemId, int itemNumber, COIN_TYPE coinType) =>
        Buy(Shop.Stadium, shopItemId, itemNumber, coinType);

    public async Task<BuyShopItemResponse?> BuyBattleShopItem(Ulid gameKey, int shopItemId, int itemNumber, COIN_TYPE coinType) =>
        Buy(Shop.Duel, shopItemId, itemNumber, coinType);

    public async Task<BuyShopItemResponse?> BuyCheckinBoosterShopItem(int shopItemId, int itemNumber, COIN_TYPE coinType) =>
        Buy(Shop.CheckinBooster, shopItemId, itemNumber, coinType);

    /// <summary>The first digits of an offer's id say where it is sold.</summary>
    static bool Sells(Shop shop, MD_ShopItemMaster offer) => (offer.ShopItemId / 1_000_000) switch
    {
        1 or 5 => shop is Shop.Global or Shop.Stadium,
        2 => shop == Shop.Stadium,
        3 or 13 => shop == Shop.Duel,
        4 => shop == Shop.CheckinBooster,
        _ => false,
    };

    ShopItemListResponse Offer(Shop shop)
    {
        var purchases = Read<Purchases>();
        var sold = Master.ShopItems.Rows.Where(offer => Sells(shop, offer)).ToList();

        // Users choose the item first and then its size.
        var sizes = sold.SelectMany(offer => offer.ChildShopItems ?? []).ToHashSet();
        // An offer that is a size of another one is left out of the list but can still be bought
        // by its id. Its parent is listed, and Buy refuses that one.
        var offers = sold.Where(offer => !sizes.Contains(offer.ShopItemId)).ToList();
        return new()
        {
            CategoryItems =
            [
                .. offers.GroupBy(offer => offer.ShopCategoryId).Select(category => new ShopCategoryItemListValue
                {
                    ShopCategoryId = category.Key,
                    ItemList = [.. category.Select(offer => offer.ShopItemId)],
                }),
            ],
            LimitationItemShoppingList =
            [
                .. offers.Where(offer => offer.DailyLimit > 0 || offer.AccountLimit > 0).Select(offer => new LimitationItemShoppingValue
                {
                    ShopItemId = offer.ShopItemId,
                    DailyCount = purchases.CountOn(Today, offer.ShopItemId),
                    AccountCount = purchases.Ever.GetValueOrDefault(offer.ShopItemId),
                }),
            ],
            BagUsed = Read<Bag>().Used,
            BagMax = Room.Items,
        };
    }

    BuyShopItemResponse Buy(Shop shop, int offerId, int number, COIN_TYPE coin)
    {
        var offer = Master.ShopItems.Find(offerId) ?? throw new Refusal(ERROR_CODE.ShopItemMasterIsNotFound);
        if (!Sells(shop, offer)) throw new Refusal(ERROR_CODE.ShopTypeIsInvalid);
        if (offer.ChildShopItems is { Length: > 0 }) throw new Refusal(ERROR_CODE.ShopItemHasChildShopItems);
        // Both 0 and 1000 are refused, each with its own code. The bound also limits the factor in
        // the price and in the delivered amount.
        if (number is < 1 or > MostAtOnce) throw new Refusal(number < 1 ? ERROR_CODE.UseItemNumIsZero : ERROR_CODE.UserItemLimitOfOnceUseNumber);

        Pay(offer, number, coin);
        CountPurchase(offer, number);
        return new()
        {
            Status = BUY_ITEM_STATUS.Ok,
            BuyItems = Deliver(offer, number),
            BagUsed = Read<Bag>().Used,
            BagMax = Room.Items,
        };
    }

    void Pay(MD_ShopItemMaster offer, int number, COIN_TYPE coin)
    {
        var price = coin switch
        {
            COIN_TYPE.Free => offer.FreeCoinPrice,
            COIN_TYPE.Paid => offer.PaidCoinPrice,
            _ => 0,
        };
        // A price below 1 means that the offer isn't sold for this kind of coin. Other coin types
        // end here too, through the 0 above.
        if (price < 1) throw new Refusal(ERROR_CODE.BillingTypeIsInvalid);
        TakeCoins(coin, price * number);
    }

    void CountPurchase(MD_ShopItemMaster offer, int number)
    {
        // Offers without a limit leave no record, and Offer reports counts only for limited ones.
        if (offer.DailyLimit <= 0 && offer.AccountLimit <= 0) return;
        var purchases = Edit<Purchases>();
        purchases.Add(Today, offer.ShopItemId, number);
        // The record already includes this purchase, so reaching the limit is allowed: with a
        // limit of 5 and 3 bought, 2 more pass and 3 more are refused. If both limits are
        // exceeded, the account's decides the code.
        if (offer.AccountLimit > 0 && purchases.Ever[offer.ShopItemId] > offer.AccountLimit) throw new Refusal(ERROR_CODE.UserShoppingLimit);
        if (offer.DailyLimit > 0 && purchases.Today[offer.ShopItemId] > offer.DailyLimit) throw new Refusal(ERROR_CODE.UserShoppingDailyLimit);
    }

    BonusItemValue[] Deliver(MD_ShopItemMaster offer, int number)
    {
        BonusItemValue[] goods = [.. offer.ItemList!.Select(item => new BonusItemValue { Type = PRESENT_TYPE.Item, Id = item.ItemId, Number = item.Number * number })];
        // Goods from a shop don't go to the present box, so everything must fit before Receive,
        // which doesn't check for room. Three packs of 10 ordinary items need 30 places.
        if (!Fits(SpaceFor(goods)) || goods.Any(IsUselessExtension)) throw new Refusal(ERROR_CODE.UserItemLimitOfItemTotalCount);
        foreach (var item in goods)
            Receive(item, item.Number);
        return goods;
    }

    /// <summary>Whether the limit is reached before the last of these extensions, so that users would pay for nothing.</summary>
    bool IsUselessExtension(BonusItemValue goods)
    {
        var (item, room, limits) = (Master.Items[(int)goods.Id], Room, World.Growth.Limits);
        // Null for goods that extend nothing; the comparison below is then false and they pass.
        int? left = item.ItemType switch
        {
            ITEM_TYPE.BagExtension => limits.ItemBox - room.Items,
            ITEM_TYPE.MyfriendExtension => limits.FriendPlayers - room.FriendPlayers,
            ITEM_TYPE.MyteamExtension => limits.Teams - room.Teams,
            _ => null,
        };
        // Compares the growth still possible with what all but the last would add: at 20 left and
        // 10 each, buying 3 gives 20 <= 20 and is refused, but at 25 left it passes. A single
        // extension is refused only when nothing is left.
        return left <= item.ItemValue?.Count * (goods.Number - 1);
    }
}
