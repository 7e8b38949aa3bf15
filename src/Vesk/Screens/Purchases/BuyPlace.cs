namespace Vesk;

/// <summary>The shop that a purchase goes to. Each has its own offers.</summary>
public sealed class BuyPlace
{
    static readonly RunScoped<BuyPlace?> next = new();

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

    /// <summary>Opens the shop's screen as this one. <see cref="Doors"/> alone opens the global shop.</summary>
    /// <inheritdoc cref="Doors.Visit"/>
    public Task Visit(Canvas canvas)
    {
        next.Value = this;
        return Doors.Visit(SceneNames.Shop, canvas);
    }

    /// <summary>For the shop's screen, once: which shop it is.</summary>
    internal static BuyPlace Enter()
    {
        var place = next.Value ?? Global;
        next.Value = null;
        return place;
    }

    internal Task<ShopItemListResponse?> GetOffers() => offers(ZRConnectionManager.Instance!);

    internal Task<BuyShopItemResponse?> Buy(Order order) => buy(ZRConnectionManager.Instance!, order.Offer.ShopItemId, order.Count, order.Coin);
}
