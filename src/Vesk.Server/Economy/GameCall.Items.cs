namespace Vesk.Server;

sealed partial class GameCall
{
    public async Task<ItemListResponse?> GetItemList(List<int> filterCategories)
    {
        var bag = Read<Bag>();
        var held = Master.Items.Rows.Where(item => bag.Items.ContainsKey(item.ItemId)).ToLookup(item => item.CategoryId, item => new ItemDataValue
        {
            ItemId = item.ItemId,
            Number = bag.Items[item.ItemId],
            NewFlag = IsNewItem(bag.Since[item.ItemId]),
        });
        return new()
        {
            // Includes empty categories: without any, clients can't tell an empty bag from a missing one.
            ItemCategoryList =
            [
                .. Master.ItemCategories.Rows
                    .Where(category => !category.IsInvisible && (filterCategories is not { Count: > 0 } || filterCategories.Contains(category.CategoryId)))
                    .Select(category => new ItemCategoryValue { ItemCategoryId = category.CategoryId, ItemList = [.. held[category.CategoryId]] }),
            ],
            LastTime = Now,
        };
    }

    public async Task<APIResponse?> DropItem(ItemNumberValue dropItem)
    {
        TakeSome(dropItem);
        return new();
    }

    public async Task<SoldItemResponse?> SoldItem(ItemNumberValue soldItem)
    {
        var price = Master.Items.Find(soldItem.ItemId)?.ReturnCoin ?? 0;
        if (price < 1) throw new Refusal(ERROR_CODE.ItemNotUse);
        TakeSome(soldItem);
        var coins = price * soldItem.Number;
        GiveCoins(COIN_TYPE.Free, coins);
        return new() { FreeCoin = coins, TotalFreeCoin = Read<Wallet>().FreeCoins };
    }

    public async Task<UseItemResponse?> UseItemOnMap(ItemNumberValue useItem) =>
        Master.Items.Find(useItem.ItemId)?.ItemType == ITEM_TYPE.StadiumTicket ? MoveHouse(useItem) : StartEffect(useItem);

    /// <summary>Whatever works on the map also works from the bag.</summary>
    public Task<UseItemResponse?> UseItemOnMyMenu(ItemNumberValue useItem) => UseItemOnMap(useItem);

    /// <summary>How many kinds of items in the bag are new.</summary>
    int NewItems() => Read<Bag>().Since.Values.Count(IsNewItem);

    bool IsNewItem(DateTime since) => IsNew(since, seen => seen.Items);

    /// <summary>
    /// Moves the user's home to the nearest stadium. The client has already shown its name, so what counts is the place from
    /// which that client last asked for stadiums.
    /// </summary>
    UseItemResponse MoveHouse(ItemNumberValue ticket)
    {
        var home = (World.Onlookers.PlaceOf(User) ?? WhereIs(User)) is { } place ? NearestStadium(place) : default;
        if (home == default || home == Read<Profile>().HomeStadium) throw new Refusal(ERROR_CODE.StadiumIsCannotBeSetHome);
        if (ticket.Number > 1) throw new Refusal(ERROR_CODE.UserItemLimitOfOnceUseNumber);
        TakeSome(ticket);
        MoveHome(home);
        return new();
    }

    void TakeSome(ItemNumberValue items)
    {
        if (items.Number < 1) throw new Refusal(ERROR_CODE.UseItemNumIsZero);
        TakeItem(items.ItemId, items.Number);
    }
}
