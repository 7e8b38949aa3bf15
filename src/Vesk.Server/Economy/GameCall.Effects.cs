namespace Vesk.Server;

/// <content>Items whose effect lasts for a while.</content>
sealed partial class GameCall
{
    /// <summary>Freezes the current effects for the duel being prepared: they count for it even if they run out in the meantime.</summary>
    public async Task<FreezeItemResponse?> FreezeUserItemEffect()
    {
        var effects = Edit<Effects>();
        effects.FreezeKey = Ulid.NewUlid();
        effects.Frozen = [.. RunningEffects()];
        return new()
        {
            FreezeData = new()
            {
                FreezeKey = effects.FreezeKey,
                FreezeItemList =
                [
                    .. effects.Frozen.Select(effect => new FreezeItemValue
                    {
                        UseItemKey = effect.Key,
                        ItemId = effect.Item,
                        UseTick = effect.Start.Ticks,
                        ExpireTick = effect.End.Ticks,
                    }),
                ],
            },
        };
    }

    /// <summary>The effects that were active when this key was issued; none for any other key.</summary>
    public ValidUseItem[] FrozenItems(Ulid freezeKey) =>
        freezeKey != default && Read<Effects>() is var effects && effects.FreezeKey == freezeKey ? Describe(effects.Frozen) : [];

    public bool IsRunning(ITEM_TYPE type) => RunningEffects().Any(effect => Master.Items[effect.Item].ItemType == type);

    /// <summary>Items in effect, for the timers on the map.</summary>
    ValidUseItem[] RunningItems() => Describe(RunningEffects());

    static ValidUseItem[] Describe(IEnumerable<Effects.Effect> effects) =>
        [.. effects.Select(effect => new ValidUseItem { ItemId = effect.Item, UseTime = effect.Start, ExpireTime = effect.End })];

    IEnumerable<Effects.Effect> RunningEffects() =>
        Read<Effects>().Running.Where(effect => effect.Start <= Now && effect.End > Now && Master.Items.Find(effect.Item) is not null);

    /// <summary>Only one of each kind can run at a time. An item that can't be used stays in the bag.</summary>
    UseItemResponse StartEffect(ItemNumberValue used)
    {
        var item = Master.Items.Find(used.ItemId) ?? throw new Refusal(ERROR_CODE.UserItemItemMasterIsUndefined);
        if (item.ItemUseables?.Contains(ITEM_USEABLE_FLAG.Map) != true) throw new Refusal(ERROR_CODE.UserItemUseSceneIsIncorrect);
        var minutes = item.ItemValue?.Minute ?? 0;
        if (minutes <= 0) throw new Refusal(ERROR_CODE.UserItemUseMethodIsUndefined);
        if (IsRunning(item.ItemType)) throw new Refusal(ERROR_CODE.UserItemOldEffectsAreOngoing);
        if (used.Number > 1) throw new Refusal(ERROR_CODE.UserItemLimitOfOnceUseNumber);
        TakeSome(used);

        var running = Edit<Effects>().Running;
        running.RemoveAll(effect => effect.End <= Now || effect.Start > Now);
        running.Add(new() { Key = Ulid.NewUlid(), Item = item.ItemId, Start = Now, End = Now.AddMinutes(minutes) });
        if (item.ItemType == ITEM_TYPE.MovingCandy) Count(Deed.UseMovingCandy);
        return new();
    }
}
