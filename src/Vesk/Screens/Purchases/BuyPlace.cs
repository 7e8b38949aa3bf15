namespace Vesk;

/// <summary>The shop that a purchase goes to. Each has its own offers.</summary>
public sealed class BuyPlace
{
    readonly Func<ZRConnectionManager, int, int, COIN_TYPE, Task<BuyShopItemResponse?>> buy;

    BuyPlace(Func<ZRConnectionManager, int, int, COIN_TYPE, Task<BuyShopItemResponse?>> buy) => this.buy = buy;

    public static BuyPlace Global { get; } = new((server, offer, count, coin) => server.BuyGlobalShopItem(offer, count, coin));

    public static BuyPlace CheckInBooster { get; } = new((server, offer, count, coin) => server.BuyCheckinBoosterShopItem(offer, count, coin));

    public static BuyPlace Stadium(Ulid stadiumKey) => new((server, offer, count, coin) => server.BuyStadiumShopItem(stadiumKey, offer, count, coin));

    /// <summary>The shop of a running duel.</summary>
    public static BuyPlace Battle(Ulid gameKey) => new((server, offer, count, coin) => server.BuyBattleShopItem(gameKey, offer, count, coin));

    internal Task<BuyShopItemResponse?> Buy(Order order) => buy(ZRConnectionManager.Instance!, order.Offer.ShopItemId, order.Count, order.Coin);
}
