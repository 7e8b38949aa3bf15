namespace Vesk;

/// <content>What the user brings along.</content>
public sealed partial class DuelInformation
{
    readonly Dictionary<int, int> reserved = [];

    /// <summary>Items whose effect runs; their time stands still while the duel lasts.</summary>
    public FreezeItemValue[] FreezeItemValues { get; set; } = [];

    /// <summary>Doubles the experience that the duel brings.</summary>
    public static bool IsExpBoost(FreezeItemValue item) => MasterDataManager.Instance?.GetItemMaster(item.ItemId)?.ItemType == ITEM_TYPE.EXP;

    /// <summary>The user's bag as it was when the round began.</summary>
    public ItemCategoryValue[]? InventoryItemList { get; set; }

    /// <summary>CP boosters used in the rounds played so far.</summary>
    public int CPBoosterTotalCount { get; set; }

    public int EasySpikeTotalCount { get; set; }

    public int GetInventoryItemCount(int itemID) =>
        InventoryItemList?.SelectMany(category => category.ItemList ?? []).FirstOrDefault(item => item.ItemId == itemID)?.Number ?? 0;

    /// <summary>Sets items aside for the next round, instead of what was set aside before.</summary>
    public void SetGameRoundUseItem(int itemId, int number) => reserved[itemId] = number;

    public int GetGameRoundUseItem(int itemId) => reserved.GetValueOrDefault(itemId);

    /// <summary>Hands over what was set aside.</summary>
    public ItemNumberValue[] TakeGameRoundUseItems()
    {
        ItemNumberValue[] items = [.. reserved.Where(item => item.Value > 0).Select(item => new ItemNumberValue { ItemId = item.Key, Number = item.Value })];
        reserved.Clear();
        return items;
    }
}
