/*
 * Binds a shop to the two server calls it needs, one to list offers and one to buy, so that
 * callers can pass a shop around without knowing which request serves it. The constructor is
 * private: shops come from the static members, and the key of a stadium or duel is captured when
 * its place is made.
 */
namespace Vesk;

/// <summary>The shop that a purchase goes to. Each has its own offers; the shop's screen can show any of them.</summary>
public sealed class BuyPlace
{
    /// <summary>
    /// The two ints are the offer's ID and then the count; swapped, they would still compile.
    /// </summary>
    readonly Func<ZRConnectionManager, int, int, COIN_TYPE, Task<BuyShopItemResponse?>> buy;
    readonly Func<ZRConnectionManager, Task<ShopItemListResponse?>> offers;

    BuyPlace(Func<ZRConnectionManager, int, int, COIN_TYPE, Task<BuyShopItemResponse?>> buy, Func<ZRConnectionManager, Task<ShopItemListResponse?>> offers) =>
        (this.buy, this.offers) = (buy, offers);

    public static BuyPlace Global { get; } = new((server, offer, count, coin) => server.BuyGlobalShopItem(offer, count, coin), server => server.GetGlobalShopItemList());

    public static BuyPlace CheckInBooster { get; } =
        new((server, offer, count, coin) => server.BuyCheckinBoosterShopItem(offer, count, coin), server => server.GetCheckinBoosterShopItemList());

    public static BuyPlace Stadium(Ulid stadiumKey) =>
        new((server, offer, count, coin) => server.BuyStadiumShopItem(stadiumKey, offer, count, coin), server => server.GetStadiumShopItemList(stadiumKey));

    /// <summary>The shop of a running duel.</summary>
    public static BuyPlace Battle(Ulid gameKey) =>
        new((server, offer, count, coin) => server.BuyBattleShopItem(gameKey, offer, count, coin), server => server.GetBattleShopItemList(gameKey));

    /// <summary>
    /// The connection is read at each call, not when the place is made, so Instance has to be set
    /// by then.
    /// </summary>
    internal Task<ShopItemListResponse?> GetOffers() => offers(ZRConnectionManager.Instance!);

    internal Task<BuyShopItemResponse?> Buy(Order order) => buy(ZRConnectionManager.Instance!, order.Offer.ShopItemId, order.Count, order.Coin);
}
