namespace Vesk.Effects;

/// <summary>The instances of one effect. Those that have finished wait here to be reused.</summary>
public sealed class EffectPool(Mold template, int maxCount, Actor defaultParent)
{
    readonly Stack<EffectListItem> idle = [];
    readonly List<EffectListItem> items = [];
    readonly StoreTransform place = template.Specimen.Transform.ReadLocal();

    /// <summary>Those that are in use.</summary>
    public IReadOnlyList<EffectListItem> Items => items;

    /// <summary>For callers that play it themselves; hand it back with <see cref="Return"/>.</summary>
    public EffectListItem Rent()
    {
        if (items.Count >= maxCount) Log.Warn("エフェクトPoolの最大値を超えて表示しようとしています！");
        var item = idle.TryPop(out var waiting) ? waiting : Create();
        item.Actor.ActiveSelf = true;
        items.Add(item);
        return item;
    }

    public void Return(EffectListItem item)
    {
        if (!items.Remove(item) || item.IsDestroyed) return;
        item.Actor.ActiveSelf = false;
        item.Actor.SetParent(defaultParent);
        item.Transform.WriteLocal(place);
        idle.Push(item);
    }

    /// <summary>Creates some for later use; false when there are enough.</summary>
    internal bool PreCreate(int count)
    {
        for (; count > 0 && idle.Count < maxCount; count--)
        {
            var item = Create();
            item.Actor.ActiveSelf = false;
            idle.Push(item);
        }
        return idle.Count < maxCount;
    }

    EffectListItem Create() => template.Instantiate(defaultParent).Add(new EffectListItem { Pool = this });

    internal void Clear()
    {
        while (idle.TryPop(out var item)) item.Actor.Destroy();
    }
}
