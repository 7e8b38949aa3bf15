namespace Vesk.Map;

/// <summary>Lends out copies of a template. Those that come back are lent again.</summary>
abstract class PoolingManager<T> : Component where T : Component
{
    readonly Stack<T> free = [];
    readonly List<T> items = [];

    public required Mold<T> BaseObject { get; init; }

    /// <summary>Those that are out.</summary>
    public IReadOnlyList<T> Items => items;

    public T Rent()
    {
        if (!free.TryPop(out var item)) item = BaseObject.Instantiate(Actor);
        item.Actor.ActiveSelf = true;
        items.Add(item);
        return item;
    }

    public void Return(T item)
    {
        if (!items.Remove(item)) return;
        item.Actor.ActiveSelf = false;
        free.Push(item);
    }

    public void ReturnAll()
    {
        while (items.Count > 0) Return(items[^1]);
    }
}
