namespace Vesk.Server;

internal sealed partial class GameCall
{
    public async Task<ItemListResponse?> GetItemList(List<int> filterCategories) => new();

    public async Task<APIResponse?> DropItem(ItemNumberValue dropItem) => new();

    public async Task<SoldItemResponse?> SoldItem(ItemNumberValue soldItem) => new();

    public async Task<UseItemResponse?> UseItemOnMap(ItemNumberValue useItem) => new();

    public async Task<UseItemResponse?> UseItemOnMyMenu(ItemNumberValue useItem) => new();
}
