namespace Vesk.Server;

static class UsedItems
{
    /// <summary>The items named by a client, without nulls.</summary>
    public static IEnumerable<ItemNumberValue> Items(this GameUseItems? used) => used?.UseItems?.OfType<ItemNumberValue>() ?? [];
}
