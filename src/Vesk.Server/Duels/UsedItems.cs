namespace Vesk.Server;

static class UsedItems
{
    /// <summary>The items that a client names, none of them null.</summary>
    public static IEnumerable<ItemNumberValue> Items(this GameUseItems? used) => used?.UseItems?.OfType<ItemNumberValue>() ?? [];
}
