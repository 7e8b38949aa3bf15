namespace Vesk;

/// <content>The items that the user brings along.</content>
public sealed partial class DuelInformation
{
    readonly Dictionary<int, int> reserved = [];

    /// <summary>Items that were in effect before the duel. They count for it even if they run out in the meantime.</summary>
    public FreezeItemValue[] FreezeItemValues { get; set; } = [];

    /// <summary>Whether the item doubles the experience from the duel.</summary>
    public static bool IsExpBoost(FreezeItemValue item) => MasterDataManager.Instance?.GetItemMaster(item.ItemId)?.ItemType == ITEM_TYPE.EXP;

    /// <summary>The user's bag as it was when the round began.</summary>
    public ItemCategoryValue[]? InventoryItemList { get; set; }

    /// <summary>CP boosters used in the rounds played so far.</summary>
    public int CPBoosterTotalCount { get; set; }

    public int EasySpikeTotalCount { get; set; }

    public int GetInventoryItemCount(int itemID) =>
        InventoryItemList?.SelectMany(category => category.ItemList ?? []).FirstOrDefault(item => item.ItemId == itemID)?.Number ?? 0;

    /// <summary>Sets items aside for the next round, replacing what was set aside before.</summary>
    public void SetGameRoundUseItem(int itemId, int number) => reserved[itemId] = number;

    public int GetGameRoundUseItem(int itemId) => reserved.GetValueOrDefault(itemId);

    /// <summary>Returns and clears what was set aside.</summary>
    public ItemNumberValue[] TakeGameRoundUseItems()
    {
        ItemNumberValue[] items = [.. reserved.Where(item => item.Value > 0).Select(item => new ItemNumberValue { ItemId = item.Key, Number = item.Value })];
        reserved.Clear();
        return items;
    }
}
