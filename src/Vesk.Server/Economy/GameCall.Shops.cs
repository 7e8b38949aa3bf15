namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<ShopItemListResponse?> GetGlobalShopItemList() => new();

    public async Task<ShopItemListResponse?> GetStadiumShopItemList(Ulid stadiumKey) => new();

    public async Task<ShopItemListResponse?> GetBattleShopItemList(Ulid gameKey) => new();

    public async Task<ShopItemListResponse?> GetCheckinBoosterShopItemList() => new();

    public async Task<BuyShopItemResponse?> BuyGlobalShopItem(int shopItemId, int itemNumber, COIN_TYPE coinType) => new();

    public async Task<BuyShopItemResponse?> BuyStadiumShopItem(
        Ulid stadiumKey,
        int shopItemId,
        int itemNumber,
        COIN_TYPE coinType) => new();

    public async Task<BuyShopItemResponse?> BuyBattleShopItem(
        Ulid gameKey,
        int shopItemId,
        int itemNumber,
        COIN_TYPE coinType) => new();

    public async Task<BuyShopItemResponse?> BuyCheckinBoosterShopItem(int shopItemId, int itemNumber, COIN_TYPE coinType) => new();
}
